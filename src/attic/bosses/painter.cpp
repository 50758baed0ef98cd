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
  boss_hurtstates = {{runs_to_and_fro, 60}, {bashes, 60}, {rams, 90}, {flies, 200}, {states::punch, 30}, {pounds, 70}};
  boss_unparryablestates = {flies};  // parrying it starts the fist match instead
}

int obj_dizirozadOLD::attack_max() const {
  constexpr int frames_of_rest[] = {120, 80, 0, 0, 0, 0};  // by phase
  return frames_of_rest[phase - 1];
}

bool obj_dizirozadOLD::attacks() const {
  const bool gets_up = state == states::walk;
  return gets_up || in(bashes, pounds, hangs, rams, runs_to_and_fro, flies, boxes, backs_to_wall, aims);
}

void obj_dizirozadOLD::step() {
  par_boss::step();
  colliding = !in(flies, boxes, backs_to_wall, aims);
}

void obj_dizirozadOLD::run_state() {
  if (in(jumps, braces)) be_safe(2);
  switch (state) {
    case states::normal:
      if (phase < 3) return boss_dizirozad_normal();
      return boss_dizirozad_phase3normal();
    case jumps: return boss_dizirozad_jump();
    case hangs: return boss_dizirozad_freefallprep();
    case pounds: return boss_dizirozad_freefall();
    case lands: return boss_dizirozad_freefallland();
    case bashes: return boss_dizirozad_shoulderbash();
    case braces: return boss_dizirozad_charge();
    case rams: return boss_dizirozad_supershoulderbash();
    case runs_to_and_fro: return boss_dizirozad_shoulder();
    case turns: return boss_dizirozad_shoulderturn();
    case backs_to_wall: return boss_dizirozad_superattackstart();
    case aims: return boss_dizirozad_superattackcharge();
    case flies: return boss_dizirozad_superslam();
    case boxes: return boss_dizirozad_fistmatch();
    case walks_apart: return boss_dizirozad_fistmatchend();
    default: return par_boss::run_state();
  }
}

void obj_dizirozadOLD::end_round() {
  par_boss::end_round();
  camera_zoom(1, 0.1);
}

// ---- Between attacks ---------------------------------------------------------------------------

// Walks to the end of the arena where the player isn't. Once on his way, he finishes it, unless the player flies.
void obj_dizirozadOLD::go_to_far_end() {
  const int away = target().x > room_width() / 2 ? -1 : 1;
  const bool at_left = x <= left_end(), at_right = x >= right_end();
  const bool at_far_end = away < 0 ? at_left : at_right;
  const bool player_flies = target().state == states::thrown;
  const bool may_stay = !player_flies && (at_left || at_right);
  if (at_far_end || may_stay) return stop_at_end();
  if (player_flies || hsp == 0) hsp = away * normal_spd;
}

// Turns round when he arrives, and from then on faces a player in the middle of the arena.
void obj_dizirozadOLD::stop_at_end() {
  const bool arrives = hsp != 0;
  if (arrives) {
    scale_x = -sign(hsp);
    hsp = 0;
    return;
  }
  const bool player_in_middle = target().x > left_end() && target().x < right_end();
  if (player_in_middle && target().state != states::thrown) scale_x = way_to_target();
}

// In phases 1 and 2 the painter keeps away from the player.
void obj_dizirozadOLD::boss_dizirozad_normal() {
  go_to_far_end();
  constexpr double near = 160, in_view = 540;  // pixels, to the side and up or down
  const bool attacks_at_once = phase >= 2 && gap_to_target() <= near && std::abs(target().y - y) <= in_view;
  if (attacks_at_once) attack_cooldown = 0;
  boss_dizirozad_phase3normal();
}

// The painter stands or walks on, and attacks only while he stands.
void obj_dizirozadOLD::boss_dizirozad_phase3normal() {
  frame_speed = 0.35;
  if (!grounded) {
    sprite = spr_dizirozad_fall;
  } else if (hsp != 0) {
    sprite = walkspr;
    scale_x = sign(hsp);
  } else {
    sprite = idlespr;
    decide_attack();
  }
}

void obj_dizirozadOLD::decide_attack() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
    return;
  }
  targetstunned = 0;
  attack_cooldown = attack_max();
  plan = {};
  if (phase == 6) return dizirozad_decide_attack_phase6();
  if (phase == 5) return dizirozad_decide_attack_phase5();
  dizirozad_decide_attack_phase1();
}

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

void obj_dizirozadOLD::dizirozad_decide_attack_phase1() {
  const Likely& likely = likely_in_phase[phase - 1];
  const bool will_bash = happens(likely.bash);
  plan.leaps_out = happens(likely.leaps_out);
  plan.bashes_after_crossing = happens(likely.bashes_after_crossing);
  plan.crosses = happens(likely.crosses);
  plan.hops_over_player = happens(likely.hops);
  if (plan.hops_over_player) plan.leaps_out = false;
  if (!will_bash) return start_jump();
  if (plan.leaps_out) frames_until_leap = 60;
  start_run(bashes);
}

void obj_dizirozadOLD::dizirozad_decide_attack_phase5() {
  if (happens(50)) {
    plan.turns_left = 3;
    return start_run(chance.one_of({braces, braces, runs_to_and_fro}));
  }
  plan.aims_long = true;
  plan.aims_left = chance.whole(1, 2);
  start_jump();
}

void obj_dizirozadOLD::dizirozad_decide_attack_phase6() {
  constexpr double nearly_beaten = 500;
  if (hp <= nearly_beaten) {
    state = backs_to_wall;
    superattack_buffer = 360;
    return show(spr_dizirozad_shoulderstart);
  }
  if (happens(40)) dizirozad_decide_attack_phase5();
  else dizirozad_decide_attack_phase1();
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_dizirozadOLD::player_hurt(double damage, obj_player& player) {
  if (parries_now(player)) {
    if (state == flies) start_fistmatch(player);
    return;
  }
  const bool comes_running = in(bashes, rams, runs_to_and_fro, flies);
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

void obj_dizirozadbrick::create() {
  sprite = spr_falling_brick;
  frame_speed = 0.35;
}

void obj_dizirozadbrick::step() {
  vsp = std::min(vsp + grav, 20.0);
  y += vsp;
  if (y > room_height() + sprite->width) remove(*this);
}
