// In the air: after a jump, off a ledge, or thrown there.

#include "enemies/framework/baddie.h"
#include "global.h"
#include "input/read.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/kicked_bomb.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// A ceiling ends the rise as soon as the takeoff has been shown.
static void stop_at_ceiling(obj_player& player) {
  if (player.jumpstop || player.jumpAnim || !player.scr_solid(player.x, player.y - 1)) return;
  player.vsp = player.grav;
  player.jumpstop = true;
}

static bool shows_long_fall(const obj_player& player) {
  return player.shows(player.spr_facestomp, player.spr_freefall);
}

static void jump_again(obj_player& player) {
  if (!player.can_jump || player.input_buffer_jump <= 0 || player.key_down || player.key_attack) return;
  if (shows_long_fall(player)) return;
  player.jump_off();
  player.stompAnim = false;
}

constexpr int long_fall = 40, endless_fall = 80;  // frames

static void fall_on(obj_player& player) {
  if (player.vsp < 0) player.fallinganimation = 0;
  if (player.vsp <= 5) return;
  ++player.fallinganimation;
  if (player.fallinganimation >= endless_fall) player.sprite = player.spr_freefall;
  else if (player.fallinganimation >= long_fall) player.sprite = player.spr_facestomp;
}

static void land_running(obj_player& player) {
  if (!player.key_attack || !player.grounded || player.fallinganimation >= long_fall) return;
  player.state = states::mach2;
  player.show(player.spr_mach1);
  player.movespeed = std::max(player.movespeed, 6.0);
}

static void go_on_from_shotgun_shot(obj_player& player) {
  if (player.sprite != player.spr_shotgunshoot) return;
  player.landAnim = player.machslideAnim = false;
  player.frame_speed = 0.45;
  if (player.at_last_frame()) player.sprite = player.spr_shotgunfall;
}

// Several rules can apply in one frame. A later one replaces the state and the pose that an earlier one has chosen: a
// press of slap counts more than a landing, and a gap without headroom more than all else.
void obj_player::scr_player_jump() {
  landAnim = true;  // the landing will be shown
  steer_in_air();
  if (ladderbuffer > 0) --ladderbuffer;
  cut_jump(20);
  stop_at_ceiling(*this);

  jump_or_land();
  fall_on(*this);
  go_on_from_takeoff();
  attack_in_air();

  if (character == "P") land_running(*this);
  if (character == "N") mount_pogo();
  if (at_last_frame()) jumpAnim = false;
  scr_dotaunt(*this);
  go_on_from_shotgun_shot(*this);
  if (is_stuck()) duck();
}

// A grab dash has ended at a wall, and the player falls off it.
static bool has_bumped(const obj_player& player) { return player.sprite == player.spr_suplexbump; }

void obj_player::jump_or_land() {
  if (character == "N") jump_in_air();
  jump_again(*this);  // before the landing, so that a press shortly before it starts the next jump at once
  const bool lands_running = key_attack && !has_bumped(*this);  // see land_running()
  if (stands() && !lands_running) land_on_feet();
}

void obj_player::attack_in_air() {
  if (scr_check_groundpound(*this)) begin_slam();
  frame_speed = sprite == spr_player_suplexcancel ? 0.4 : 0.35;
  if (grounded && shows_long_fall(*this)) land_hard();
  // After a bump, an uppercut is possible at once, but the next grab dash only after the landing.
  const bool may_attack = key_up || !has_bumped(*this);
  if (may_attack) attack({.dash = spr_suplexdashjumpstart, .speed = 5, .uppercut = -10});
  shoot_gun(states::jump);
  if (key_slap2 && shoot && !shotgunAnim) fire_bullet();
}

// The keys of this frame steer from the next one on: the speed still comes from the last frame's `move`.
void obj_player::steer_in_air() {
  // With `momemtum`, the player flies on without a key.
  hsp = (momemtum ? xscale : move) * movespeed + railmovespeed * raildir;
  remember_taunt();
  slow_down_after_turn();
  if (move != xscale) movespeed = 2;
  move = key_left + key_right;
  if (movespeed == 0) momemtum = false;
  if (scr_solid(x + hsp, y)) movespeed = 0;
  if (move != 0) {
    xscale = move;
    gain_pace();
    if (scr_solid(x + xscale, y)) movespeed = 0;
  } else {
    movespeed = 0;
  }
  lose_pace_above(8);
}

void obj_player::land_on_feet() {
  state = states::normal;
  sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
  if (key_attack || sprite == spr_shotgunshoot) landAnim = false;
  if (sprite != spr_shotgunshoot) frame = 0;
  if (global.pistol) sprite = spr_player_pistolland;
  jumpAnim = true;
  jumpstop = false;
  create_particle(x, y, Puff::landing);
}

void obj_player::begin_slam() {
  state = states::freefall;
  input_buffer_slap = 0;
  if (shotgunAnim) return shoot_down();
  pistolanim = {};
  show(spr_bodyslamstart);
  vsp = -6;
}

// The landing after a long fall, which shakes the view and the enemies in it.
void obj_player::land_hard() {
  state = states::freefallland;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  show(spr_bodyslamland);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.shaken()) {
      enemy.vsp = -7;
      enemy.hsp = 0;
    }
  shake(10, 30);
}

// Fires the older revolver, in a short dash. An attack that hits the player in this very frame is parried.
void obj_player::fire_bullet() {
  state = states::handstandjump;
  flash = true;
  show(spr_pistolshot);
  movespeed = 5;
  shake(3, 3);
  scr_create_parryhitbox(*this);
  if (isvavazuz) {
    auto& bullet = make<obj_shotgunbullet>(x + 20 * xscale, y);
    bullet.sprite = spr_vavazuzbullet;
    bullet.pistol = true;
    bullet.scale_x = xscale;
  } else {
    make<obj_playerbomb>(x, y).scale_x = xscale;
  }
}

// Replaces the pose of a takeoff by the one that repeats in the air.
void obj_player::go_on_from_takeoff() {
  if (stompAnim) {
    if (ended(spr_stompprep)) sprite = spr_stomp;
    return;
  }
  if (jumpAnim) return;
  const Sprite takeoffs[][2] = {
      {spr_jump, spr_fall},
      {spr_suplexcancel, spr_fall},
      {spr_player_backflip, spr_fall},
      {spr_player_groundpoundjump, spr_fall},
      {spr_playerN_doublejump, spr_playerN_doublejumpfall},
      {spr_airdash1, spr_airdash2},
      {spr_player_pistolshot, spr_player_pistoljump2},
      {spr_player_pistoljump1, spr_player_pistoljump2},
      {spr_shotgunjump, spr_shotgunfall},
      {spr_shotgun_shootair, spr_shotgunfall},
      {spr_shotgunshoot, spr_shotgunfall},
      {spr_player_shotgunjump1, spr_player_shotgunjump2},
      {spr_player_Sjumpstart, spr_player_Sjump},
      {spr_stompprep, spr_stomp},
  };
  for (const auto& [begin, loop] : takeoffs)
    if (sprite == begin) {
      sprite = loop;
      return;
    }
}
