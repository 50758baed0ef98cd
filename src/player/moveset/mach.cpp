// The run, while dash is held: mach 2 up to 12 pixels a frame, mach 3 up to 20. As in ground.cpp, several rules can
// apply at once. What a run breaks and kills follows from its state alone.
// In the frame in which a jump begins, the player is still `grounded`, but no longer `stands()`.

#include "enemies/framework/baddie.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/launchers.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Mach 2 and mach 3 -------------------------------------------------------------------------

void obj_player::set_speed_of_run() {
  if (windingAnim < 2000) ++windingAnim;  // the longer the run, the longer the player pants afterwards
  hsp = xscale * movespeed + ride_conveyor();
}

void obj_player::jump_in_run(Sprite pose, Sprite but_not_from) {
  if (input_buffer_jump <= 0 || !can_jump || sprite == but_not_from || move == -xscale) return;
  puff(Puff::dash);
  leap(pose);
}

void obj_player::roll() {
  state = states::tumble;
  puff(Puff::dash);
  flash = false;
  vsp = 10;
  show(grounded ? spr_machroll : spr_mach2jump);
}

void obj_player::skid(Sprite pose, const char* sound) {
  state = states::machslide;
  show(pose);
  sound_event_one_shot_3d(sound, x, y);
}

void obj_player::splat() {
  state = states::bump;
  show(spr_wallsplat);
  sound_event_one_shot_3d("event:/sfx/pep/splat", x, y);
}

// Whether the run breaks what this frame's move would hit. Metal is asked for apart.
static bool breaks_ahead(const obj_player& player, bool mach3) {
  const double next = player.x + player.hsp;
  return player.touching<obj_destructibles>(next, player.y) ||
         (mach3 && player.touching<obj_mach3solid>(next, player.y));
}

static bool meets_wall_in_air(const obj_player& player, bool mach3) {
  const double next = player.x + player.hsp;
  if (player.grounded || !player.wall_at(next, player.y) || breaks_ahead(player, mach3)) return false;
  const bool breaks_metal = mach3 && player.touching<obj_metalblock>(next, player.y);
  return !breaks_metal;
}

static bool meets_wall_above_slope(const obj_player& player, bool mach3) {
  const double beside = player.x + sign(player.hsp), above = player.y - 16;
  if (!player.grounded || !player.touching<obj_slope>(player.x, player.y + 1)) return false;
  return player.wall_at(beside, above) && !player.touching<obj_destructibles>(beside, above) &&
         !breaks_ahead(player, mach3) && !player.touching<obj_metalblock>(player.x + player.hsp, player.y);
}

static bool meets_climbable_wall(const obj_player& player) {
  const double beside = player.x + sign(player.hsp);
  return !player.grounded && player.touching<obj_climbablewall>(beside, player.y) &&
         !player.touching<obj_destructibles>(beside, player.y) && !player.touching<obj_metalblock>(beside, player.y);
}

// Starts to run up a wall.
void obj_player::climb_what_is_ahead(bool mach3) {
  if (!meets_wall_in_air(*this, mach3) && !meets_wall_above_slope(*this, mach3) && !meets_climbable_wall(*this)) return;
  state = states::climbwall;
  wallspeed = std::max(movespeed, 1.0);
  grabclimbbuffer = 0;
}

// Also true for a ledge that the player can still step up: `step_up` tries that.
bool obj_player::runs_into_wall(int way) const {
  const double beside = x + sign(hsp);
  return grounded && scr_solid(x + way, y) && !scr_slope() && wall_at(beside, y) &&
         !touching<obj_destructibles>(beside, y) && !touching<obj_climbablewall>(beside, y);
}

// ---- Mach 2 ------------------------------------------------------------------------------------

void obj_player::scr_player_mach2() {
  set_speed_of_run();
  move = key_left + key_right;
  cut_jump(20);
  if (stands()) jumpstop = false;
  jump_in_run(skateboarding ? spr_clownjump : spr_secondjump1, spr_clownjump);
  if (stands()) swing_fists();
  if (ended(spr_mach1)) sprite = spr_mach;
  if (ended(spr_longjump)) sprite = spr_longjumpend;

  if (grounded) run_up_to_mach3();
  else machpunchAnim = false;
  climb_what_is_ahead(false);
  leave_cloud(obj_dashcloud::kind);
  choose_pose_in_leap();

  if (skateboarding) ride_skateboard();
  else roll_stop_or_turn();
  const bool has_pace_of_its_own = shows(spr_rollgetup, spr_longjump, spr_longjumpend, spr_suplexdash);
  frame_speed = has_pace_of_its_own ? 0.4 : std::abs(movespeed) / 15;
  scr_dotaunt(*this);
  if (skateboarding && grounded && sprite != spr_clownjump) sprite = spr_clown;

  if (state != states::machslide && runs_into_wall(facing())) {
    if (skateboarding) {
      xscale = -xscale;
    } else {
      const bool has_stepped_up = step_up();
      if (!has_stepped_up) splat();
    }
  }
  if (!skateboarding) {
    attack({.dash = spr_suplexdash, .speed = std::max(movespeed, 5.0), .uppercut = -10});
    shoot_gun(states::mach2);
  }
  if (state != states::mach2) sound_event_instance_stop(rollgetupsnd);
}

// The clown's skateboard runs by itself, until his time is over.
void obj_player::ride_skateboard() {
  --clowntimer;
  if (clowntimer > 0) return;
  state = states::normal;
  make<obj_genericpoofeffect>(x, y);
}

// The fists strike in turns, at enemies that are run over.
void obj_player::swing_fists() {
  if (machpunchAnim) {
    sprite = punch ? spr_machpunch2 : spr_machpunch1;
    if (reached(frame, 4)) {
      punch = !punch;
      machpunchAnim = false;
    }
  } else if (!shows(spr_mach, spr_mach1, spr_mach4, spr_rollgetup, spr_suplexdash, spr_taunt, spr_Sjumpcancelstart)) {
    sprite = spr_mach;
  }
}

void obj_player::run_up_to_mach3() {
  if (scr_slope() && hsp != 0 && movespeed > 8) scr_player_addslopemomentum(0.1, 0.2);
  if (!reached(movespeed, 12)) movespeed += 0.1;
  if (!reached(std::abs(hsp), 12) || skateboarding || sprite == spr_suplexdash) return;
  state = states::mach3;
  flash = true;
  if (sprite != spr_rollgetup) sprite = spr_mach4;
  puff(Puff::dash);
}

static bool keeps_pose_in_air(const obj_player& player) {
  return player.shows(player.spr_secondjump2, player.spr_clownjump, player.spr_clownfall, player.spr_mach2jump,
                      player.spr_walljumpstart, player.spr_walljumpend, player.spr_taunt, player.spr_Sjumpcancelstart,
                      player.spr_longjump, player.spr_longjumpend);
}

// Chooses the next pose in the air, and on landing.
void obj_player::choose_pose_in_leap() {
  if ((grounded && (ended(spr_rollgetup) || ended(spr_player_rampjump))) || ended(spr_suplexdash)) sprite = spr_mach;
  if (!grounded && !keeps_pose_in_air(*this)) sprite = skateboarding ? spr_clownfall : spr_secondjump1;
  if (ended(spr_secondjump1)) sprite = spr_secondjump2;
  if (ended(spr_walljumpstart)) sprite = spr_walljumpend;
  if (!grounded && ended(spr_clownjump)) sprite = spr_clownfall;
}

void obj_player::roll_stop_or_turn() {
  if (key_down && !touching<obj_dashpad>()) roll();
  const bool fast = reached(movespeed, 8);
  if (!key_attack && stands()) {
    if (fast) skid(spr_machslidestart, "event:/sfx/pep/break");
    else state = states::normal;
  }
  if (move != -xscale || !stands()) return;
  if (fast) return skid(spr_machslideboost, "event:/sfx/pep/machslideboost");
  xscale = -xscale;
  movespeed = 6;
}

// ---- Mach 3 ------------------------------------------------------------------------------------

static void gain_speed_at_mach3(obj_player& player) {
  if (!player.grounded) return;
  if (player.scr_slope() && player.hsp != 0 && player.movespeed > 10 && !reached(player.movespeed, 18))
    player.scr_player_addslopemomentum(0.1, 0.2);
  if (player.move == player.xscale && !reached(player.movespeed, 20))
    player.movespeed += player.mach4mode ? 0.1 : 0.025;
}

// Goes back to the pose of the run, after a landing or a pose that plays once.
static void go_on_at_mach3(obj_player& player) {
  const bool pose_has_ended = player.ended(player.spr_mach3jump) || player.ended(player.spr_rollgetup) ||
                              player.ended(player.spr_mach3hit) || player.ended(player.spr_dashpadmach);
  const bool has_landed = (player.grounded && player.sprite == player.spr_Sjumpcancel) ||
                          (player.stands() && player.sprite == player.spr_mach2jump);
  if (pose_has_ended || has_landed) player.sprite = player.spr_mach4;
}

static void hit_wall_at_mach3(obj_player& player) {
  const double beside = player.x + sign(player.hsp);
  if (player.touching<obj_mach3solid>(beside, player.y) || player.touching<obj_metalblock>(beside, player.y)) return;
  const bool has_stepped_up = player.step_up();
  if (!has_stepped_up) player.crash(6, 6);
}

void obj_player::scr_player_mach3() {
  if (character == "N") {
    fly();
    return finish_frame_at_mach3();
  }
  set_speed_of_run();
  if (launched) {  // by a chain that has just been torn
    --launch_buffer;
    launched = launch_buffer > 0;
  }
  gain_speed_at_mach3(*this);
  momemtum = true;
  move = key_left + key_right;
  if (sprite == spr_crazyrun) leave_flames(10);
  cut_jump(20);
  if (stands()) jumpstop = false;
  jump_in_run(spr_mach3jump, spr_mach3jump);
  go_on_at_mach3(*this);
  show_top_speed();

  // After a dash pad, the player can do nothing else until its pose has ended.
  const bool free = sprite != spr_dashpadmach;
  if (free) {
    if (!key_attack && !launched && stands()) skid(spr_machslidestart, "event:/sfx/pep/break");
    if (move == -xscale && !launched && stands()) skid(spr_mach3boost, "event:/sfx/pep/machslideboost");
    if (key_down) roll();
  }
  climb_what_is_ahead(true);
  if (free) {
    attack({.dash = spr_suplexdash, .speed = std::max(movespeed, 5.0), .uppercut = -10});
    shoot_gun(states::mach3);
  }
  if (runs_into_wall(sign(hsp))) hit_wall_at_mach3(*this);
  finish_frame_at_mach3();
}

void obj_player::leave_flames(int pause) {
  if (flamecloud_buffer > 0) {
    --flamecloud_buffer;
    return;
  }
  flamecloud_buffer = pause;
  auto& flames = make<obj_dashcloud>(x, y);
  flames.sprite = spr_flamecloud;
  flames.scale_x = xscale;
}

// Above a speed of 16, the run has a pose and an effect of its own.
void obj_player::show_top_speed() {
  if (!sunk_to(movespeed, 16)) {
    if (!shows(spr_crazyrun, spr_Sjumpcancelstart, spr_taunt)) {
      mach4mode = flash = true;
      sprite = spr_crazyrun;
    }
  } else if (sprite == spr_crazyrun) {
    sprite = spr_mach4;
  }
  if (sprite != spr_crazyrun || crazyruneffectid) return;
  auto& effect = make<obj_crazyrunothereffect>(x, y);
  effect.playerid = this;
  crazyruneffectid = effect;
}

// Shakes the view, and stuns the enemies in it.
static void tremble() {
  shake(20, 40);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.shaken()) enemy.hop_stunned();
}

void obj_player::crash(double speed, double rise) {
  tremble();
  sprite = spr_hitwall;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  fall_back(speed, rise);
}

void obj_player::fall_back(double speed, double rise) {
  state = states::bump;
  frame = 0;
  flash = false;
  hsp = -speed * xscale;
  vsp = -rise;
  const double to_wall = speed > 5 ? 15 : 10;
  make<obj_bumpeffect>(x + to_wall * xscale, y + 10);
}

// The end of each frame at mach 3, for the chef and the prankster
void obj_player::finish_frame_at_mach3() {
  if (!is_chained()) leave_cloud(obj_superdashcloud::kind, spr_watereffect);
  scr_dotaunt(*this);
  if (!chargeeffectid) {
    auto& effect = make<obj_chargeeffect>(x, y);
    effect.playerid = this;
    chargeeffectid = effect;
  }
  frame_speed = sprite == spr_crazyrun ? 0.75 : 0.4;
  const bool free = state == states::mach3 && stands() && sprite != spr_dashpadmach;
  if (free && scr_check_superjump(*this) && !touching<obj_dashpad>()) {
    state = states::Sjumpprep;
    show(spr_superjumpprep);
    hsp = 0;
  }
}
