// The gunslinger's choice of a place and of an attack. An attack is one of his moves, and so a state: see `Move`.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

// ---- Between attacks ---------------------------------------------------------------------------

struct Spacing {
  double keeps_pace_within, backs_off_within;  // pixels from the player
};

// The way in which the gunslinger walks: away from a player who is too close, and along with one a little further off.
static int way_beside_player(const par_boss& boss, Spacing spacing) {
  const double gap = box_distance(boss, boss.target());
  if (gap < spacing.backs_off_within) return -boss.way_to_target();
  const bool keeps_pace = gap < spacing.keeps_pace_within && boss.target().state != states::thrown;
  return keeps_pace ? sign(boss.target().hsp) : 0;
}

static bool is_cornered(const par_boss& boss) {
  constexpr double near = 172;  // pixels
  const bool at_edge = boss.x < room_width() / 8 || boss.x > room_width() * 7 / 8;
  return at_edge && boss.gap_to_target() < near;
}

// Before phase 4 he keeps away from the player, and changes sides when he is cornered.
void obj_vigilantebossOLD::walk_before_phase4() {
  constexpr double follows_beyond = 500;  // pixels
  int way = way_beside_player(*this, {.keeps_pace_within = 480, .backs_off_within = 300});
  if (box_distance(*this, target()) > follows_beyond) way = way_to_target();
  scale_x = way_to_target();
  const double top_speed = way == facing() ? 4 : 6;  // faster away from the player than towards him
  walk(way, top_speed);
  decide_attack();
  if (state == states::normal && is_cornered(*this)) start_changing_side();
}

// From phase 4 on he stays closer, and strikes at once at a player within reach.
void obj_vigilantebossOLD::walk_from_phase4() {
  const int way = way_beside_player(*this, {.keeps_pace_within = 500, .backs_off_within = 128});
  scale_x = way_to_target();
  const double top_speed = way == facing() ? 6 : 4;  // faster towards the player than away from him
  walk(way, top_speed);
  decide_attack();
  if (state == states::normal) strike_if_near();
}

void obj_vigilantebossOLD::start_changing_side() {
  state = changes_side;
  show(spr_playerV_crouchmove);
  scale_x = way_to_centre();
}

// In phase 3 he skids at the other side, and runs back.
void obj_vigilantebossOLD::change_side() {
  frame_speed = 0.35;
  hsp = 10 * facing();
  movespeed = 0;
  constexpr double skids_within = 128, stops_within = 64;  // pixels to the wall
  if (phase == 3 && wall_within(skids_within)) return start_skid();
  if (!wall_within(stops_within)) return;
  scale_x = way_to_centre();
  state = states::normal;
}

// ---- Which attack ------------------------------------------------------------------------------

void obj_vigilantebossOLD::decide_attack() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
    return;
  }
  attack_cooldown = attack_max();
  choose_attack();
  if (phase == 4) attack_cooldown += chance.whole(-70, 90);  // his pauses are irregular then
  if (phase < 5) return;
  cancel_buffer = frames_until_chained(state);
  combo_count = chance.whole(0, phase - 4);
}

// Nearly beaten in the last phase, he asks for a duel. A helper, who fights for one round only, does not.
void obj_vigilantebossOLD::choose_attack() {
  constexpr double nearly_beaten = 300;
  if (phase == max_phase && important && hp < nearly_beaten) return begin_duel();
  const int style = choose_style();
  if (style == 4) return begin(chance.one_of({leaps_to_slam, draws_leg_back, pummels}));
  if (style == 3) return begin(chance.one_of({shoots, runs, throws}));
  begin_early_attack(style);
}

// Phases 5 and 6 have no attacks of their own: a gunslinger with honor fights unarmed then, as in phase 4, and any
// other one changes his style from attack to attack.
int obj_vigilantebossOLD::choose_style() const {
  if (phase <= 4) return phase;
  if (honor) return 4;
  if (phase == 5) return happens(50) ? 4 : 3;
  return std::min(1 + chance.whole(0, 200) / 50, 4);  // any of the four
}

void obj_vigilantebossOLD::begin_early_attack(int in_phase) {
  const int shots_or_sticks = in_phase;  // one in phase 1, two in phase 2
  switch (chance.one_of({runs, runs, shoots, shoots, shoots, jumps, jumps})) {
    case runs: return start_run({.past_player = in_phase == 2});
    case shoots: return start_revolver(shots_or_sticks);
    default: return start_jump(shots_or_sticks);
  }
}

void obj_vigilantebossOLD::begin(Move attack) {
  frame_speed = 0.35;
  switch (attack) {
    case shoots: return start_revolver(2, chance.one_of({never, 0, 1}));  // may jump before the first shot, or after it
    case runs: return start_run({.past_player = true, .ends_in_jump = happens(70)});
    case throws: return start_throw();
    case leaps_to_slam: return start_slam();
    case draws_leg_back: return start_kick();
    case pummels: return start_pummel();
    case uppercuts: return start_uppercut();
    case dashes: return start_dash();
    default: return;
  }
}

void obj_vigilantebossOLD::enter(Move move, Sprite look) {
  targetstunned = 0;
  state = move;
  show(look);
}

void obj_vigilantebossOLD::strike_if_near() {
  if (normalattack_cooldown > 0) {
    --normalattack_cooldown;
    return;
  }
  constexpr double reach = 180, reach_up = 340;  // pixels
  if (gap_to_target() > reach || std::abs(target().y - y) > reach_up) return;
  const bool is_above = target().y <= y - 24;
  begin(is_above ? uppercuts : dashes);
}

// ---- Attacks that run into one another ---------------------------------------------------------

int obj_vigilantebossOLD::frames_until_chained(int move) {
  switch (move) {
    case leaps_to_slam: return 10;
    case shoots: return 30;
    case pummels: return 90;
    case runs: return 120;
    default: return 60;
  }
}

std::optional<obj_vigilantebossOLD::Move> obj_vigilantebossOLD::choose_next_in_chain() const {
  const Move dashes_or_shoots = honor ? dashes : shoots;
  switch (state) {
    case shoots: return chance.one_of({throws, draws_leg_back});
    case runs: return chance.one_of({dashes_or_shoots, draws_leg_back});
    case dives: return chance.one_of({leaps_to_slam, draws_leg_back, uppercuts});
    case kicks:
    case pummels: return chance.one_of({leaps_to_slam, uppercuts});
    case lies: return chance.one_of({dashes_or_shoots, uppercuts});
    case uppercuts: return chance.one_of({dashes, uppercuts});
    case dashes: return chance.one_of({jumps});
    default: return {};
  }
}

void obj_vigilantebossOLD::chain_next_attack() {
  if (phase < 5 || combo_count <= 0) return;
  --cancel_buffer;
  if (cancel_buffer > 0) return;
  const std::optional<Move> next = choose_next_in_chain();
  if (!next) return;
  --combo_count;
  cancel_buffer = frames_until_chained(*next);
  if (next == jumps) state = jumps;  // without a leap, so that he falls out of his dash
  else begin(*next);
  if (next == shoots) shots.left = chance.whole(1, 2);
}
