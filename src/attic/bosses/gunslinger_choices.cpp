// The gunslinger's choice of a place and of an attack.

#include <cmath>
#include <vector>

#include "attic/bosses/gunslinger.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

using Attack = void (*)(obj_vigilantebossOLD&);  // the function that begins it

static void begin(obj_vigilantebossOLD& boss, Attack attack) {
  boss.frame_speed = 0.35;
  attack(boss);
}

// ---- Which attack ------------------------------------------------------------------------------

// The first four phases bring a new style each.
enum Style { single_shots = 1, double_shots, gun_tricks, fists };

// In phases 5 and 6, a gunslinger with honor goes on with his fists. Any other one changes his style from attack to
// attack.
static int choose_style(const obj_vigilantebossOLD& boss) {
  if (boss.phase <= fists) return boss.phase;
  if (boss.honor) return fists;
  if (boss.phase == 5) return happens(50) ? fists : gun_tricks;
  return std::min(1 + chance.whole(0, 200) / 50, int(fists));  // any of the four
}

static void begin_early_attack(obj_vigilantebossOLD& boss, int style) {
  const int shots_or_sticks = style == single_shots ? 1 : 2;
  switch (chance.one_of({states::mach1, states::mach1, states::revolver, states::revolver, states::revolver,
                         states::jump, states::jump})) {
    case states::mach1: return start_run(boss, {.past_player = style == double_shots});
    case states::revolver: return start_revolver(boss, shots_or_sticks);
    default: return start_jump(boss, shots_or_sticks);
  }
}

// Two shots, and perhaps a jump before the first one or after it
static void start_shooting(obj_vigilantebossOLD& boss) {
  start_revolver(boss, 2, chance.one_of({obj_vigilantebossOLD::never, 0, 1}));
}

static void run_past_player(obj_vigilantebossOLD& boss) {
  start_run(boss, {.past_player = true, .ends_in_jump = happens(70)});
}

// Nearly beaten in the last phase, he asks for a duel. A helper, who fights for one round only, does not.
static void choose_attack(obj_vigilantebossOLD& boss) {
  constexpr double nearly_beaten = 300;
  if (boss.phase == boss.max_phase && boss.important && boss.hp < nearly_beaten) return begin_duel(boss);
  const int style = choose_style(boss);
  if (style == fists) return begin(boss, chance.one_of<Attack>({start_slam, start_kick, start_pummel}));
  if (style == gun_tricks) return begin(boss, chance.one_of<Attack>({start_shooting, run_past_player, start_throw}));
  begin_early_attack(boss, style);
}

// ---- Attacks that run into one another ---------------------------------------------------------

// Frames until another attack may follow the one that begins with this state
static int frames_until_chained(int state) {
  switch (state) {
    case states::groundpunchstart: return 10;
    case states::revolver: return 30;
    case states::millionpunch: return 90;
    case states::mach1: return 120;
    default: return 60;
  }
}

static void fall_out_of_dash(obj_vigilantebossOLD& boss) { boss.state = states::jump; }

static void start_short_shooting(obj_vigilantebossOLD& boss) {
  start_shooting(boss);
  boss.shots.left = chance.whole(1, 2);
}

// The attacks into which the present one may run
static std::vector<Attack> next_in_chain(const obj_vigilantebossOLD& boss) {
  const Attack dash_or_shots = boss.honor ? start_dash : start_short_shooting;
  switch (boss.state) {
    case states::revolver: return {start_throw, start_kick};
    case states::mach1: return {dash_or_shots, start_kick};
    case states::crouchslide: return {start_slam, start_kick, start_uppercut};
    case states::punch:
    case states::millionpunch: return {start_slam, start_uppercut};
    case states::freefallland: return {dash_or_shots, start_uppercut};
    case states::uppunch: return {start_dash, start_uppercut};
    case states::handstandjump: return {fall_out_of_dash};
    default: return {};
  }
}

void chain_next_attack(obj_vigilantebossOLD& boss) {
  if (!boss.chains_attacks() || boss.combo_count <= 0) return;
  --boss.cancel_buffer;
  if (boss.cancel_buffer > 0) return;
  const std::vector<Attack> possible = next_in_chain(boss);
  if (possible.empty()) return;
  const Attack next = chance.one_of(possible);
  --boss.combo_count;
  if (next == fall_out_of_dash) next(boss);  // the pictures of the dash go on at their speed
  else begin(boss, next);
  boss.cancel_buffer = frames_until_chained(boss.state);
}

void obj_vigilantebossOLD::decide_attack() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
    return;
  }
  attack_cooldown = attack_max();
  choose_attack(*this);
  if (phase == 4) attack_cooldown += chance.whole(-70, 90);  // his pauses are irregular then
  if (!chains_attacks()) return;
  cancel_buffer = frames_until_chained(state);
  combo_count = chance.whole(0, phase - 4);
}

// ---- Between attacks ---------------------------------------------------------------------------

struct Spacing {
  double backs_off_within, keeps_pace_within, follows_beyond;  // pixels from the player
  double forwards, backwards;                                  // pixels a frame
};
static constexpr Spacing with_revolver{
    .backs_off_within = 300, .keeps_pace_within = 480, .follows_beyond = 500, .forwards = 4, .backwards = 6};
static constexpr Spacing with_fists{
    .backs_off_within = 128, .keeps_pace_within = 500, .follows_beyond = HUGE_VAL, .forwards = 6, .backwards = 4};

// The way in which the gunslinger walks: away from a player who is too close, along with one a little further off, and
// after one who is far away.
static int way_beside_player(const par_boss& boss, const Spacing& spacing) {
  const double gap = box_distance(boss, boss.target());
  if (gap < spacing.backs_off_within) return -boss.way_to_target();
  if (gap > spacing.follows_beyond) return boss.way_to_target();
  const bool keeps_pace = gap < spacing.keeps_pace_within && boss.target().state != states::thrown;
  return keeps_pace ? sign(boss.target().hsp) : 0;
}

static bool is_cornered(const par_boss& boss) {
  constexpr double near = 172;  // pixels
  const bool at_edge = boss.x < room_width() / 8 || boss.x > room_width() * 7 / 8;
  return at_edge && boss.gap_to_target() < near;
}

static void start_changing_side(obj_vigilantebossOLD& boss) {
  boss.state = states::float_;
  boss.show(spr_playerV_crouchmove);
  boss.scale_x = boss.way_to_centre();
}

static void strike_if_near(obj_vigilantebossOLD& boss) {
  if (boss.normalattack_cooldown > 0) {
    --boss.normalattack_cooldown;
    return;
  }
  constexpr double reach = 180, reach_up = 340;  // pixels
  if (boss.gap_to_target() > reach || std::abs(boss.target().y - boss.y) > reach_up) return;
  const bool is_above = boss.target().y <= boss.y - 24;
  begin(boss, is_above ? start_uppercut : start_dash);
}

// With his revolver he keeps away from the player, and changes sides when he is cornered. With his fists he stays
// closer, and strikes at once at a player within reach.
static void walk_about(obj_vigilantebossOLD& boss) {
  const Spacing& spacing = boss.uses_fists() ? with_fists : with_revolver;
  const int way = way_beside_player(boss, spacing);
  boss.scale_x = boss.way_to_target();
  boss.walk(way, way == boss.facing() ? spacing.forwards : spacing.backwards);
  boss.decide_attack();
  if (boss.state != states::normal) return;
  if (boss.uses_fists()) strike_if_near(boss);
  else if (is_cornered(boss)) start_changing_side(boss);
}

// In phase 3 he skids at the other side, and runs back.
static void change_side(obj_vigilantebossOLD& boss) {
  boss.frame_speed = 0.35;
  boss.hsp = 10 * boss.facing();
  boss.movespeed = 0;
  constexpr double skids_within = 128, stops_within = 64;  // pixels to the wall
  if (boss.phase == 3 && boss.wall_within(skids_within)) return start_skid(boss);
  if (!boss.wall_within(stops_within)) return;
  boss.scale_x = boss.way_to_centre();
  boss.state = states::normal;
}

static const AddedRows<MoveOf<obj_vigilantebossOLD>> gunslinger_between_attacks = {
    {states::normal, walk_about},
    {states::float_, change_side},
};
