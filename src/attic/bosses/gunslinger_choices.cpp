// The gunslinger's choice of a place and of an attack. An attack is one of his moves, and so a state: see `Move`.

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

// ---- Between attacks ---------------------------------------------------------------------------

// The way in which the gunslinger walks: along with a player close by, and away from one who is too close.
static int way_beside_player(const par_boss& boss, double copies_player_within, double backs_off_within) {
  const double gap = box_distance(boss, boss.target());
  if (gap < backs_off_within) return -boss.way_to_target();
  const bool copies_player = gap < copies_player_within && boss.target().state != states::thrown;
  return copies_player ? sign(boss.target().hsp) : 0;
}

static bool is_cornered(const par_boss& boss) {
  constexpr double near = 172;  // pixels
  const bool at_edge = boss.x < room_width() / 8 || boss.x > room_width() * 7 / 8;
  return at_edge && boss.gap_to_target() < near;
}

// Before phase 4 he keeps away from the player, and changes sides when he is cornered.
void obj_vigilantebossOLD::walk_before_phase4() {
  constexpr double copies_player_within = 480, backs_off_within = 300, follows_beyond = 500;  // pixels
  int way = way_beside_player(*this, copies_player_within, backs_off_within);
  if (box_distance(*this, target()) > follows_beyond) way = way_to_target();
  scale_x = way_to_target();
  walk(way, way == facing() ? 4 : 6);  // he backs off faster than he comes near
  decide_attack();
  if (state == states::normal && is_cornered(*this)) start_changing_side();
}

void obj_vigilantebossOLD::start_changing_side() {
  state = changes_side;
  show(spr_playerV_crouchmove);
  scale_x = way_to_centre();
  changeside_skid = phase == 3;
}

// From phase 4 on he stays closer, and strikes at once at a player within reach.
void obj_vigilantebossOLD::walk_from_phase4() {
  constexpr double copies_player_within = 500, backs_off_within = 128;  // pixels
  const int way = way_beside_player(*this, copies_player_within, backs_off_within);
  scale_x = way_to_target();
  walk(way, way == facing() ? 6 : 4);  // he comes near faster than he backs off
  decide_attack();
  if (state == states::normal) strike_at_hand();
}

void obj_vigilantebossOLD::change_side() {
  frame_speed = 0.35;
  hsp = 10 * facing();
  movespeed = 0;
  constexpr double skids_within = 128, stops_within = 64;  // pixels to the wall
  if (changeside_skid && wall_within(skids_within)) {
    changeside_skid = false;
    return start_skid();
  }
  if (!wall_within(stops_within)) return;
  scale_x = way_to_centre();
  state = states::normal;
}

// ---- Which attack ------------------------------------------------------------------------------

int obj_vigilantebossOLD::frames_until_chained(int move) {
  switch (move) {
    case leaps_to_slam: return 10;
    case shoots: return 30;
    case pummels: return 90;
    case runs: return 120;
    default: return 60;
  }
}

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

void obj_vigilantebossOLD::choose_attack() {
  switch (phase) {
    case 1:
    case 2: return choose_early_attack(phase);
    case 3: return choose_armed();
    case 4: return choose_unarmed();
    case 5:
      if (honor || happens(50)) return choose_unarmed();
      return choose_armed();
    default: return choose_any_attack();
  }
}

// In phase 1 he fires one shot or throws one stick of dynamite, in phase 2 two. A run of phase 2 leads past the player
// first. Of seven attacks, two are runs, three are shots, and two are throws.
void obj_vigilantebossOLD::choose_early_attack(int in_phase) {
  const int of_seven = chance.whole(1, 7), shots_or_sticks = in_phase;
  if (of_seven <= 2) return start_run({.past_player = in_phase == 2});
  if (of_seven <= 2 + 3) return start_revolver(shots_or_sticks);
  start_jump(shots_or_sticks);
}

void obj_vigilantebossOLD::choose_armed() {
  begin(chance.one_of<int>({shoots, runs, throws}));
}

void obj_vigilantebossOLD::choose_unarmed() {
  begin(chance.one_of<int>({leaps_to_slam, draws_leg_back, pummels}));
}

// In the last phase, a gunslinger with honor fights unarmed. Any other one fights as in one of the first four phases.
// Nearly beaten, he asks for a duel.
void obj_vigilantebossOLD::choose_any_attack() {
  constexpr double nearly_beaten = 300;
  const bool may_duel = important;  // a helper, who fights for one round only, may not
  if (may_duel && hp < nearly_beaten) return begin_duel();
  if (honor) return choose_unarmed();
  const int as_in_phase = 1 + chance.whole(0, 200) / 50;  // 1 to 4. A draw of 200 gives 5, which counts as 4
  if (as_in_phase >= 4) return choose_unarmed();
  if (as_in_phase == 3) return choose_armed();
  choose_early_attack(as_in_phase);
}

// Strikes at once when the player comes near.
void obj_vigilantebossOLD::strike_at_hand() {
  if (normalattack_cooldown > 0) {
    --normalattack_cooldown;
    return;
  }
  constexpr double reach = 180, reach_up = 340;  // pixels
  if (gap_to_target() > reach || std::abs(target().y - y) > reach_up) return;
  const bool is_above = target().y <= y - 24;
  begin(is_above ? uppercuts : dashes);
}

const obj_vigilantebossOLD::Link obj_vigilantebossOLD::chains[] = {
    {shoots, {throws, draws_leg_back}},
    {runs, {dashes, draws_leg_back}},
    {dives, {leaps_to_slam, draws_leg_back, uppercuts}},
    {kicks, {leaps_to_slam, uppercuts}},
    {lies, {dashes, uppercuts}},
    {pummels, {leaps_to_slam, uppercuts}},
    {uppercuts, {dashes, uppercuts}},
    {dashes, {jumps}},
};

void obj_vigilantebossOLD::chain_next_attack() {
  if (phase < 5 || combo_count <= 0) return;
  --cancel_buffer;
  if (cancel_buffer > 0) return;
  const auto* link = std::ranges::find_if(chains, [&](const Link& one) { return one.from == state; });
  if (link == std::end(chains)) return;
  int next = chance.one_of<int>(link->to);
  const bool shoots_instead = next == dashes && !honor && in(runs, lies);
  if (shoots_instead) next = shoots;
  --combo_count;
  if (next == jumps) state = next;  // without a leap: he falls out of his dash
  else begin(next);
  if (next == shoots) shots.left = chance.whole(1, 2);
  cancel_buffer = frames_until_chained(next);
}

void obj_vigilantebossOLD::begin(int move) {
  targetstunned = 0;
  state = move;
  frame_speed = 0.35;
  switch (move) {
    case shoots: return start_revolver(2, chance.one_of({never, 0, 1}));  // may jump before the first shot, or after it
    case runs: return start_run({.past_player = true, .ends_in_jump = happens(70)});
    case throws:
      sticks.shoots_at_it = true;
      show(spr_playerV_dynamitethrow);
      return throw_stick(6, 6);
    case leaps_to_slam:
      scale_x = way_to_target();
      movespeed = 0;
      show(spr_playerV_jump);
      return jump_off(14);
    case draws_leg_back:
      movespeed = 0;
      return show(spr_playerV_divekickstart);
    case pummels: return start_pummel();
    case uppercuts: return start_uppercut();
    case dashes: return start_dash();
    default: return;
  }
}
