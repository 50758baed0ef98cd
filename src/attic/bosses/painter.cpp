#include "attic/bosses/painter.h"

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_dizirozadOLD)
DEFINE_KIND(obj_dizirozadbrick)

void obj_dizirozadOLD::create() {
  par_boss::create();
  max_phase = 6;
  hp = max_hp = 3000;
  mask = spr_dizirozad_mask;
  portrait = 0;
  sprite = idlespr = spr_dizirozad_idle;
  walkspr = spr_dizirozad_move;
  fallspr = spr_dizirozad_fall;
  stunfallspr = bumpspr = spr_dead = spr_dizirozad_stun;
  defeatplayerspr = spr_dizirozad_intro3loop;
  // What each attack costs, in points: first the player's, then his own
  player_hurtstates = {{states::handstandjump, 30}, {states::chainsawbump, 50}, {states::mach2, 20},
                       {states::mach3, 30},         {states::freefall, 20},     {states::punch, 20},
                       {states::tumble, 20},        {states::Sjump, 20}};
  boss_hurtstates = {{states::shoulder, 60},   {states::shoulderbash, 60}, {states::supershoulderbash, 90},
                     {states::superslam, 200}, {states::punch, 30},        {states::freefall, 70}};
  boss_unparryablestates = {states::superslam};  // parrying it starts the fist match instead
}

int obj_dizirozadOLD::attack_max() const {
  constexpr int frames_of_rest[] = {120, 80, 0, 0, 0, 0};  // by phase
  return frames_of_rest[phase - 1];
}

void obj_dizirozadOLD::end_round() {
  par_boss::end_round();
  camera_zoom(1, 0.1);  // the fist match may have changed it
}

// ---- Between attacks ---------------------------------------------------------------------------

// Turns round when he arrives, and from then on faces a player in the middle of the arena.
static void stop_at_end(obj_dizirozadOLD& boss) {
  const bool arrives = boss.hsp != 0;
  if (arrives) {
    boss.scale_x = -sign(boss.hsp);
    boss.hsp = 0;
    return;
  }
  const bool player_in_middle = boss.target().x > left_end() && boss.target().x < right_end();
  if (player_in_middle && boss.target().state != states::thrown) boss.scale_x = boss.way_to_target();
}

// Walks to the end of the arena where the player isn't, and stays there. Only a player who is thrown makes the painter
// choose his end anew.
static void go_to_far_end(obj_dizirozadOLD& boss) {
  const int away = boss.target().x > room_width() / 2 ? -1 : 1;
  const bool at_left = boss.x <= left_end(), at_right = boss.x >= right_end();
  const bool at_far_end = away < 0 ? at_left : at_right;
  const bool player_flies = boss.target().state == states::thrown;
  const bool may_stay = !player_flies && (at_left || at_right);
  if (at_far_end || may_stay) return stop_at_end(boss);
  if (player_flies || boss.hsp == 0) boss.hsp = away * boss.normal_spd;
}

// In all phases the painter stands or walks on, and attacks only while he stands.
static void boss_dizirozad_phase3normal(obj_dizirozadOLD& boss) {
  boss.frame_speed = 0.35;
  if (!boss.grounded) {
    boss.sprite = spr_dizirozad_fall;
  } else if (boss.hsp != 0) {
    boss.sprite = boss.walkspr;
    boss.scale_x = sign(boss.hsp);
  } else {
    boss.sprite = boss.idlespr;
    boss.decide_attack();
  }
}

// In phases 1 and 2 the painter keeps away from the player.
static void boss_dizirozad_normal(obj_dizirozadOLD& boss) {
  go_to_far_end(boss);
  constexpr double near = 160, in_view = 540;  // pixels, to the side and up or down
  const bool is_near = boss.gap_to_target() <= near && std::abs(boss.target().y - boss.y) <= in_view;
  if (boss.phase >= 2 && is_near) boss.attack_cooldown = 0;  // he attacks at once
  boss_dizirozad_phase3normal(boss);
}

static void stand_or_walk(obj_dizirozadOLD& boss) {
  if (boss.phase < 3) boss_dizirozad_normal(boss);
  else boss_dizirozad_phase3normal(boss);
}

// The painter gets up as all bosses do. Only his row differs: by it he is safe one frame earlier.
static void get_up(obj_dizirozadOLD& boss) { boss.state_boss_walk(); }

static const AddedRows<MoveOf<obj_dizirozadOLD>> painter_between_attacks = {
    {states::normal, stand_or_walk},
    {states::walk, get_up, {.attacks = true}},
};

// ---- Which attack ------------------------------------------------------------------------------

// How likely he is to bash and not to jump, and to use each trick, in percent.
struct Likely {
  int bash;
  int crosses = 0, hops = 0, leaps_out = 0, bashes_after_crossing = 0;
};
static constexpr Likely likely_in_phase[] = {
    {.bash = 59},
    {.bash = 64, .crosses = 50, .hops = 40},
    {.bash = 69, .crosses = 65, .hops = 50},
    {.bash = 74, .crosses = 65, .hops = 50, .leaps_out = 100, .bashes_after_crossing = 100},
    {},  // phase 5 has other attacks
    {.bash = 84, .crosses = 65, .hops = 50, .leaps_out = 40, .bashes_after_crossing = 50},
};

// Bashes or jumps: in phases 1 to 4, and often in phase 6.
static void dizirozad_decide_attack_phase1(obj_dizirozadOLD& boss) {
  const Likely& likely = likely_in_phase[boss.phase - 1];
  const bool will_bash = happens(likely.bash);
  boss.plan.leaps_out = happens(likely.leaps_out);
  boss.plan.bashes_after_crossing = happens(likely.bashes_after_crossing);
  boss.plan.crosses = happens(likely.crosses);
  boss.plan.hops_over_player = happens(likely.hops);
  if (boss.plan.hops_over_player) boss.plan.leaps_out = false;
  if (!will_bash) return start_jump(boss);
  if (boss.plan.leaps_out) boss.frames_until_leap = 60;
  start_run(boss, states::shoulderbash);
}

// Charges or jumps to take aim: in phase 5, and often in phase 6.
static void dizirozad_decide_attack_phase5(obj_dizirozadOLD& boss) {
  if (happens(50)) {
    boss.plan.turns_left = 3;
    return start_run(boss, chance.one_of({states::charge, states::charge, states::shoulder}));
  }
  boss.plan.aims_long = true;
  boss.plan.aims_left = chance.whole(1, 2);
  start_jump(boss);
}

static void dizirozad_decide_attack_phase6(obj_dizirozadOLD& boss) {
  constexpr double nearly_beaten = 500;
  if (boss.hp <= nearly_beaten) {
    boss.state = states::superattackstart;
    boss.superattack_buffer = 360;
    return boss.show(spr_dizirozad_shoulderstart);
  }
  if (happens(40)) dizirozad_decide_attack_phase5(boss);
  else dizirozad_decide_attack_phase1(boss);
}

void obj_dizirozadOLD::decide_attack() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
    return;
  }
  targetstunned = 0;
  attack_cooldown = attack_max();
  plan = {};
  if (phase == 6) return dizirozad_decide_attack_phase6(*this);
  if (phase == 5) return dizirozad_decide_attack_phase5(*this);
  dizirozad_decide_attack_phase1(*this);
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_dizirozadOLD::player_hurt(double damage, obj_player& player) {
  if (parries_now(player)) {
    if (state == states::superslam) start_fistmatch(*this, player);
    return;
  }
  const bool comes_running = in(states::shoulderbash, states::supershoulderbash, states::shoulder, states::superslam);
  strike_player(damage, player);
  hitstate = states::normal;
  hitvsp = -4;
  hithsp = 0;
  if (!comes_running) return;
  shake(3, 3);  // the crash stuns him, too
  hitstate = states::stun;
  stunned = 70;
  hithsp = -8 * facing();
}

void obj_dizirozadOLD::boss_destroy(obj_player& player) {
  par_boss::boss_destroy(player);
  hitstate = states::normal;
  targetstunned = stunned = 1000;  // longer than he lives
  destroy_all<obj_dizirozadbrick>();
  global.dizirozadcutscene2 = true;
  savesystem().ini_str.set("cutscene", "dizirozad2", true);
}

// ---- Bricks ------------------------------------------------------------------------------------

void boss_dizirozad_summonbricks(const obj_dizirozadOLD& boss) {
  if (boss.phase < 5) return;
  constexpr double above_room = 64;  // pixels
  for (double part : {0.5, 0.2, 0.8}) make<obj_dizirozadbrick>(part * room_width(), -above_room);
}

void obj_dizirozadbrick::create() {
  sprite = spr_falling_brick;
  frame_speed = 0.35;
}

void obj_dizirozadbrick::step() {
  vsp = std::min(vsp + grav, 20.0);
  y += vsp;
  if (y > room_height() + sprite->width) remove(*this);
}
