// In the air: after a jump, off a ledge, or thrown there. As in ground.cpp, several rules can apply at once.

#include "enemies/framework/baddie.h"
#include "global.h"
#include "input/read.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/gimmicks.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void obj_player::scr_player_jump() {
  landAnim = true;
  steer_in_air();
  if (ladderbuffer > 0) --ladderbuffer;

  cut_jump(20);
  if (!jumpstop && !jumpAnim && scr_solid(x, y - 1)) {
    vsp = grav;
    jumpstop = true;
  }

  if (character == "N") jump_in_air();
  // This comes before the landing, so that a press shortly before it starts the next jump at once.
  const bool falls_hard = sprite == spr_facestomp || sprite == spr_freefall;
  if (can_jump && input_buffer_jump > 0 && !key_down && !key_attack && !falls_hard) {
    jump_off();
    stompAnim = false;
  }
  if (stands() && (!key_attack || sprite == spr_suplexbump)) land_on_feet();
  constexpr int long_fall = 40, endless_fall = 80;  // frames
  const bool falls_fast = vsp > 5;
  if (vsp < 0) fallinganimation = 0;
  if (falls_fast) ++fallinganimation;
  if (falls_fast && fallinganimation >= long_fall)
    sprite = fallinganimation < endless_fall ? spr_facestomp : spr_freefall;
  go_on_from_takeoff();

  if (scr_check_groundpound(*this)) begin_slam();
  frame_speed = sprite == spr_player_suplexcancel ? 0.4 : 0.35;
  if (grounded && (sprite == spr_facestomp || sprite == spr_freefall)) land_hard();
  if (key_up || sprite != spr_suplexbump) attack(spr_suplexdashjumpstart, 5, -10);
  shoot_gun(states::jump);
  if (key_slap2 && shoot && !shotgunAnim) fire_bullet();

  if (character == "P" && key_attack && grounded && fallinganimation < long_fall) {
    state = states::mach2;
    show(spr_mach1);
    movespeed = std::max(movespeed, 6.0);
  }
  if (character == "N") mount_pogo();
  if (at_last_frame()) jumpAnim = false;
  scr_dotaunt(*this);
  if (sprite == spr_shotgunshoot) {
    landAnim = machslideAnim = false;
    frame_speed = 0.45;
    if (at_last_frame()) sprite = spr_shotgunfall;
  }
  if (is_stuck()) duck();
}

void obj_player::steer_in_air() {
  hsp = (momemtum ? xscale : move) * movespeed + railmovespeed * raildir;
  remember_taunt();
  if (dir != xscale) {
    dir = xscale;
    movespeed = 2;
    facehurt = false;
  }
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
  if (!sunk_to(movespeed, 8)) movespeed -= 0.1;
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
