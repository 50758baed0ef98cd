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

int obj_dizirozadOLD::attack_max() const { return phase == 1 ? 120 : phase == 2 ? 80 : 0; }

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
  const bool player_flies = target().state == states::thrown;
  const bool has_to_go = player_flies ? (away < 0 ? x > left : x < right) : in_middle && hsp == 0;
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

static bool above(int limit) { return chance.whole(0, 100) > limit; }

void obj_dizirozadOLD::decide_attack() {
  if (attack_cooldown > 0) {
    --attack_cooldown;
    return;
  }
  targetstunned = 0;
  attack_cooldown = attack_max();
  if (phase == 6) return dizirozad_decide_attack_phase6();
  phase == 5 ? dizirozad_decide_attack_phase5() : dizirozad_decide_attack_phase1();
}

void obj_dizirozadOLD::dizirozad_decide_attack_phase1() {
  const bool bashes = above(45 - (5 * phase - 1));
  shoulderpound_fakeout = phase == 6 ? above(60) : phase == 4;
  superjumping_pepper = phase == 6 ? above(50) : phase == 4;
  if (phase >= 2) {
    jumping_pepper = above(phase == 2 ? 50 : 35);
    shoulderbash_fakeout = above(phase == 2 ? 60 : 50);
    if (shoulderbash_fakeout) shoulderpound_fakeout = false;
  }
  if (!bashes) return start_jump(jumping_pepper);
  if (shoulderpound_fakeout) shoulderpound_buffer = 60;
  start_run(states::shoulderbash);
}

void obj_dizirozadOLD::dizirozad_decide_attack_phase5() {
  groundpound_fakeout = true;
  readjusting = false;
  if (above(50)) {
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
  groundpound_fakeout = above(60);
  groundpound_fakeout ? dizirozad_decide_attack_phase5() : dizirozad_decide_attack_phase1();
}

// ---- Jumps -------------------------------------------------------------------------------------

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
    const double goal = room_width() * (x < room_width() / 2 ? 4 : 1) / 5;
    scale_x = way_to_centre();
    hsp = scale_x * std::ceil(std::abs(goal - x) / 72);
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
  const bool aimed = std::abs(x - target_x) <= 24;
  if (groundpound_fakeout) {
    if ((vsp > 3 || aimed) && free_below(102)) return prepare_pound(true);
  } else if (!jumping_pepper) {
    if ((vsp > 3 || aimed || gap_to_target() <= 24) && free_below(50)) return prepare_pound(false);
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
  if (std::abs(x - target_x) >= 8 || --groundpound_readjust_buffer > 0) return;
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
    if (shoulderpound_buffer-- > 0) return;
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
  const int blow = state;
  if (parries_now(player)) {
    if (blow == states::superslam) start_fistmatch(player);
    return;
  }
  SUPER_player_hurt(damage, player);
  hitstate = states::normal;
  hitvsp = -4;
  hithsp = 0;
  if (blow != states::shoulderbash && blow != states::supershoulderbash && blow != states::shoulder &&
      blow != states::superslam)
    return;
  shake(3, 3);
  hitstate = states::stun;
  stunned = 70;
  hithsp = -8 * facing();
}

void obj_dizirozadOLD::boss_destroy(obj_player& player) {
  SUPER_boss_destroy(player);
  hitstate = states::normal;
  targetstunned = stunned = 1000;
  destroy_all<obj_dizirozadbrick>();
  global.dizirozadcutscene2 = true;
  savesystem().ini_str.set("cutscene", "dizirozad2", true);
}

// ---- The fist match ----------------------------------------------------------------------------

void obj_dizirozadOLD::start_fistmatch(obj_player& player) {
  player.state = state = states::fistmatch;
  player.sprite = player.spr_idle;
  player.hitX = player.x;
  player.hitY = player.y;
  player.hsp = player.vsp = player.movespeed = hsp = vsp = 0;
  player.frame_speed = 0.5;
  lastplayerid = player;
  sprite = idlespr;
  scale_x = -player.xscale;
  hitX = player.x + 16 * player.xscale;
  hitY = player.y;
  fistmatch_buffer = 360;
  fist_buffer = 0;
  camera_zoom(0.6, 0.1);
}

void obj_dizirozadOLD::boss_dizirozad_fistmatch() {
  obj_player& player = *lastplayerid;
  x = hitX;
  y = hitY;
  player.x = player.hitX;
  player.y = player.hitY;
  hsp = vsp = player.hsp = player.vsp = player.movespeed = 0;
  if (--fistmatch_buffer <= 0) {
    sprite = idlespr;
    player.sprite = player.spr_idle;
    player.state = state = states::fistmatchend;
    return camera_zoom(1, 0.1);
  }
  if (sprite != idlespr && at_last_frame()) sprite = idlespr;
  if (--fist_buffer <= 0) {
    fist_buffer = 20;
    if (auto* fight = first<obj_bosscontrollerOLD>()) fight->player_hp -= 10;
    show(spr_dizirozad_shoulderstart);
    make<obj_parryeffect>(x, y);
    burst(*this);
  }
  box(player);
}

void obj_dizirozadOLD::box(obj_player& player) {
  if (player.sprite != player.spr_idle) {
    if (player.at_last_frame()) player.sprite = player.spr_idle;
    return;
  }
  if (!player.key_slap2) return;
  player.show(chance.one_of({player.spr_suplexmash1, player.spr_suplexmash2, player.spr_suplexmash3,
                              player.spr_suplexmash4}));
  fist_buffer += 8;
  hp -= 20;
  make<obj_parryeffect>(x, y);
  scatter(player, 2);
  if (hp <= 0) boss_destroy(player);
}

// Both walk back to their ends of the arena.
void obj_dizirozadOLD::boss_dizirozad_fistmatchend() {
  state_boss_arenaround();
  bool all_stand = hsp == 0;
  for (auto& player : all<obj_player>()) {
    state_player_arenaround(player);
    all_stand &= player.hsp == 0;
  }
  if (!all_stand) return;
  state = states::normal;
  for (auto& player : all<obj_player>()) player.state = states::normal;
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
