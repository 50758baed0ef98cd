#include "attic/bosses/painter.h"

#include "attic/bosses/rounds.h"
#include "bosses/floor/dizirozad.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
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
  player_hurtstates = {{states::handstandjump, 30}, {states::chainsawbump, 50}, {states::mach2, 20},
                       {states::mach3, 30},         {states::freefall, 20},     {states::punch, 20},
                       {states::tumble, 20},        {states::Sjump, 20}};
  boss_hurtstates = {{states::shoulder, 60},  {states::shoulderbash, 60}, {states::supershoulderbash, 90},
                     {states::superslam, 200}, {states::punch, 30},        {states::freefall, 70}};
  boss_unparryablestates = {{states::superslam, 0}};  // parrying it starts a boxing match instead
}

int obj_dizirozadOLD::attack_max() const {
  if (phase == 1) return 120;
  return phase == 2 ? 80 : 0;
}

bool obj_dizirozadOLD::attacks() const {
  return in(states::shoulderbash, states::freefall, states::freefallprep, states::supershoulderbash, states::shoulder,
            states::superslam, states::fistmatch, states::superattackstart, states::superattackcharge, states::walk);
}

void obj_dizirozadOLD::step() {
  par_boss::step();
  colliding = !in(states::superslam, states::fistmatch, states::superattackstart, states::superattackcharge);
}

void obj_dizirozadOLD::run_state() {
  if (in(states::jump, states::charge)) be_safe(2);
  switch (state) {
    case states::normal: return phase < 3 ? boss_dizirozad_normal() : boss_dizirozad_phase3normal();
    case states::jump: return boss_dizirozad_jump();
    case states::freefallprep: return boss_dizirozad_freefallprep();
    case states::freefall: return boss_dizirozad_freefall();
    case states::freefallland: return boss_dizirozad_freefallland();
    case states::shoulderbash: return boss_dizirozad_shoulderbash();
    case states::charge: return boss_dizirozad_charge();
    case states::supershoulderbash: return boss_dizirozad_supershoulderbash();
    case states::shoulder: return boss_dizirozad_shoulder();
    case states::shoulderturn: return boss_dizirozad_shoulderturn();
    case states::superattackstart: return boss_dizirozad_superattackstart();
    case states::superattackcharge: return boss_dizirozad_superattackcharge();
    case states::superslam: return boss_dizirozad_superslam();
    case states::fistmatch: return boss_dizirozad_fistmatch();
    case states::fistmatchend: return boss_dizirozad_fistmatchend();
    default: return par_boss::run_state();
  }
}

void obj_dizirozadOLD::end_round() {
  par_boss::end_round();
  camera_zoom(1, 0.1);
}

// ---- Between attacks ---------------------------------------------------------------------------

// In the first two rounds the painter keeps to the end of the arena where the player isn't.
void obj_dizirozadOLD::boss_dizirozad_normal() {
  const double left = room_width() / 5, right = room_width() * 4 / 5;
  const int away = target().x > room_width() / 2 ? -1 : 1;
  const bool in_middle = x > left && x < right;
  const bool at_far_end = away < 0 ? x <= left : x >= right;
  const bool player_flies = target().state == states::thrown;
  const bool has_to_go = player_flies ? !at_far_end : in_middle && hsp == 0;
  if (has_to_go) {
    hsp = away * normal_spd;
  } else if (hsp != 0 && (player_flies || !in_middle)) {
    scale_x = -sign(hsp);
    hsp = 0;
  } else if (!player_flies && !in_middle && target().x > left && target().x < right) {
    scale_x = way_to_target();
  }
  if (phase >= 2 && gap_to_target() <= 160 && std::abs(target().y - y) <= 540) attack_cooldown = 0;
  boss_dizirozad_phase3normal();
}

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

static bool happens(int percent) { return chance.whole(0, 100) > 100 - percent; }

void obj_dizirozadOLD::decide_attack() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
    return;
  }
  targetstunned = 0;
  attack_cooldown = attack_max();
  if (phase == 6) return dizirozad_decide_attack_phase6();
  if (phase == 5) return dizirozad_decide_attack_phase5();
  dizirozad_decide_attack_phase1();
}

// A jump or a bash, as in the first four rounds. Each round adds tricks; the last one may use any of them.
void obj_dizirozadOLD::dizirozad_decide_attack_phase1() {
  const bool bashes = happens(54 + 5 * phase);
  shoulderpound_fakeout = phase == 6 ? happens(40) : phase == 4;
  superjumping_pepper = phase == 6 ? happens(50) : phase == 4;
  if (phase >= 2) {
    jumping_pepper = happens(phase == 2 ? 50 : 65);
    shoulderbash_fakeout = happens(phase == 2 ? 40 : 50);
    if (shoulderbash_fakeout) shoulderpound_fakeout = false;
  }
  if (!bashes) return start_jump(jumping_pepper);
  if (shoulderpound_fakeout) shoulderpound_buffer = 60;
  start_run(states::shoulderbash);
}

// The attacks of the fifth round: a run that is faster or turns, or a ground pound for which he aims again.
void obj_dizirozadOLD::dizirozad_decide_attack_phase5() {
  groundpound_fakeout = true;
  readjusting = false;
  if (happens(50)) {
    shoulderturns = 3;
    return start_run(chance.one_of({states::charge, states::charge, states::shoulder}));
  }
  jumping_pepper = superjumping_pepper = false;
  readjusting = true;
  groundpound_readjust = chance.whole(1, 2);
  start_jump(false);
}

void obj_dizirozadOLD::dizirozad_decide_attack_phase6() {
  readjusting = false;
  if (hp <= 500) {
    state = states::superattackstart;
    superattack_buffer = 360;
    return show(spr_dizirozad_shoulderstart);
  }
  groundpound_fakeout = happens(40);
  if (groundpound_fakeout) dizirozad_decide_attack_phase5();
  else dizirozad_decide_attack_phase1();
}

// ---- Jumps -------------------------------------------------------------------------------------

// Jumps at the player. The farther away the player is, the faster he flies.
void obj_dizirozadOLD::leap() {
  state = states::jump;
  show(spr_dizirozad_jump);
  vsp = -18;
  target_x = target().x;
  hsp = way_to_target() * std::ceil(gap_to_target() / 120) * 3;
  if (hsp != 0) scale_x = sign(hsp);
}

void obj_dizirozadOLD::start_jump(bool crosses) {
  leap();
  if (crosses) {
    constexpr double in_air = 72;  // frames
    const double other_end = room_width() * (x < room_width() / 2 ? 4 : 1) / 5;
    scale_x = way_to_centre();
    hsp = scale_x * std::ceil(std::abs(other_end - x) / in_air);
  }
  make<obj_highjumpcloud2>(x, y - 5).scale_x = facing();
}

bool obj_dizirozadOLD::free_below(double pixels) const {
  for (double at = 16; at <= pixels; at += 16)
    if (scr_solid(x, y + at)) return false;
  return true;
}

void obj_dizirozadOLD::boss_dizirozad_jump() {
  frame_speed = 0.35;
  if (sprite == spr_dizirozad_jump && at_last_frame()) sprite = spr_dizirozad_fall;
  const bool falls_or_aimed = vsp > 3 || std::abs(x - target_x) <= 24;
  if (groundpound_fakeout) {
    if (falls_or_aimed && free_below(102)) return prepare_pound(true);
  } else if (!jumping_pepper) {
    if ((falls_or_aimed || gap_to_target() <= 24) && free_below(50)) return prepare_pound(false);
  }
  if (!stands()) return;
  hsp = 0;
  state = states::freefallland;
  show(spr_dizirozad_jump);
}

void obj_dizirozadOLD::prepare_pound(bool aims_again) {
  state = states::freefallprep;
  show(spr_dizirozad_fall);
  hsp = vsp = 0;
  readjusting = aims_again;
  if (!aims_again) return;
  groundpound_readjust_buffer = 16;
  target_x = target().x;
}

// The painter hangs in the air above the player, and may aim again before he falls.
void obj_dizirozadOLD::boss_dizirozad_freefallprep() {
  hsp = vsp = grav = 0;
  if (!readjusting) {
    if (at_last_frame()) pound();
    return;
  }
  x = Approach(x, target_x, 8);
  if (std::abs(x - target_x) >= 8) return;
  --groundpound_readjust_buffer;
  if (groundpound_readjust_buffer > 0) return;
  if (groundpound_readjust <= 0) return pound();
  --groundpound_readjust;
  target_x = target().x;
  groundpound_readjust_buffer = 16;
}

void obj_dizirozadOLD::pound() {
  state = states::freefall;
  show(spr_dizirozad_groundpound);
  vsp = 20;
  grounded = false;
}

void obj_dizirozadOLD::boss_dizirozad_freefall() {
  if (!stands()) {
    vsp = 20;
    return;
  }
  shake(3, 3);
  state = states::freefallland;
  show(spr_dizirozad_jump);
  if (phase >= 5) boss_dizirozad_summonbricks();
}

void obj_dizirozadOLD::boss_dizirozad_freefallland() {
  hsp = 0;
  if (!at_last_frame()) return;
  if (jumping_pepper && superjumping_pepper) return start_run(states::shoulderbash);
  state = states::normal;
  show(idlespr);
}

void obj_dizirozadOLD::boss_dizirozad_summonbricks() const {
  for (double part : {0.5, 0.2, 0.8}) make<obj_dizirozadbrick>(part * room_width(), -64);
}

// ---- Shoulder first ----------------------------------------------------------------------------

void obj_dizirozadOLD::start_run(int how) {
  state = how;
  show(spr_dizirozad_shoulderstart);
  scale_x = way_to_target();
  if (how == states::shoulderbash && shoulderbash_fakeout) flash_past(0);
}

void obj_dizirozadOLD::flash_past(double above) { make<obj_crazyrunothereffect>(x, y - above).faces_like = this; }

void obj_dizirozadOLD::run(double speed) {
  frame_speed = 0.35;
  if (sprite == spr_dizirozad_shoulderstart && at_last_frame()) show(spr_dizirozad_shoulderloop);
  hsp = speed * facing();
}

bool obj_dizirozadOLD::crash(int frames) {
  if (!scr_solid(x + facing(), y)) return false;
  shake(3, 3);
  state = states::stun;
  stunned = frames;
  vsp = -4;
  hsp = -8 * facing();
  scale_x = -facing();
  if (phase >= 5) boss_dizirozad_summonbricks();
  return true;
}

// The painter runs, shoulder first. He may jump near the player, or leap out of the run into a ground pound.
void obj_dizirozadOLD::boss_dizirozad_shoulderbash() {
  run(12);
  if (crash(100)) return;
  if (shoulderpound_fakeout) {
    if (wall_within(32)) shoulderpound_buffer = 0;
    if (shoulderpound_buffer > 0) {
      --shoulderpound_buffer;
      return;
    }
    shoulderpound_fakeout = jumping_pepper = false;
    flash_past(5);
    leap();
  } else if (shoulderbash_fakeout && grounded && gap_to_target() <= 180 && std::abs(target().y - y) <= 540) {
    vsp = -11;
    make<obj_highjumpcloud2>(x, y - 5).scale_x = facing();
  }
}

void obj_dizirozadOLD::boss_dizirozad_charge() {
  hsp = 0;
  frame_speed = 0.35;
  if (!at_last_frame()) return;
  state = states::supershoulderbash;
  show(spr_dizirozad_shoulderloop);
}

void obj_dizirozadOLD::boss_dizirozad_supershoulderbash() {
  run(24);
  crash(50);
}

// A run that turns before the wall, up to three times.
void obj_dizirozadOLD::boss_dizirozad_shoulder() {
  run(12);
  if (shoulderturns > 0 && wall_within(96)) {
    --shoulderturns;
    state = states::shoulderturn;
    return show(spr_dizirozad_shoulderstart);
  }
  crash(50);
}

void obj_dizirozadOLD::boss_dizirozad_shoulderturn() {
  hsp = Approach(hsp, 0, 0.5);
  if (!at_last_frame()) return;
  scale_x = -scale_x;
  state = states::shoulder;
  show(spr_dizirozad_shoulderstart);
}

// ---- Through the walls -------------------------------------------------------------------------

// Backs into the wall on his side, at the player's height.
void obj_dizirozadOLD::boss_dizirozad_superattackstart() {
  hsp = vsp = 0;
  if (sprite == spr_dizirozad_shoulderstart && at_last_frame()) show(spr_dizirozad_shoulderloop);
  const int side = -way_to_centre();
  const double wall = side > 0 ? room_width() - 32 : 32;
  x = Approach(x, wall, 8);
  y = Approach(y, target().y, 12);
  scale_x = side;
  if (x != wall) return;
  state = states::superattackcharge;
  show(spr_dizirozad_shoulderloop);
  scale_x = -side;
}

// Stays at the player's height until he flies at him.
void obj_dizirozadOLD::boss_dizirozad_superattackcharge() {
  hsp = vsp = 0;
  y = Approach(y, target().y, 12);
  if (--superattack_buffer > 0) return;
  state = states::superslam;
  show(spr_dizirozad_shoulderloop);
}

void obj_dizirozadOLD::boss_dizirozad_superslam() {
  frame_speed = 0.35;
  const double dx = target().x - x, dy = target().y - y, far = std::max(std::hypot(dx, dy), 1.0);
  hsp = 16 * dx / far;
  vsp = 16 * dy / far;
  if (hsp != 0) scale_x = sign(hsp);
}

// ---- Blows -------------------------------------------------------------------------------------

void obj_dizirozadOLD::player_hurt(double damage, obj_player& player) {
  if (parries_now(player)) {
    if (state == states::superslam) start_fistmatch(player);
    return;
  }
  const bool rams = in(states::shoulderbash, states::supershoulderbash, states::shoulder, states::superslam);
  SUPER_player_hurt(damage, player);
  hitstate = states::normal;
  hitvsp = -4;
  hithsp = 0;
  if (!rams) return;
  shake(3, 3);  // a ram stuns him, too
  hitstate = states::stun;
  stunned = 70;
  hithsp = -8 * facing();
}

void obj_dizirozadOLD::boss_destroy(obj_player& player) {
  SUPER_boss_destroy(player);
  hitstate = states::normal;
  targetstunned = stunned = 1000;  // he never gets up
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
