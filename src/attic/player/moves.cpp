// States of which the game has rows and into which nothing puts him any more; the console can.

#include "attic/player/forms.h"
#include "attic/player/plans.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/water.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

void obj_player::scr_player_bossdefeat() {}

void obj_player::scr_player_smirk() {
  sprite = spr_player_smirk;
  frame_speed = 0.35;
}

void obj_player::scr_player_pizzathrow() {
  xscale = -1;
  movespeed = hsp = 0;
  jumpstop = false;
  if (global.shroomfollow || global.cheesefollow || global.tomatofollow || global.sausagefollow ||
      global.pineapplefollow)
    return;
  state = states::normal;
  landAnim = false;
  frame = 0;
}

void obj_player::scr_player_estampede() {
  hsp = movespeed;
  move = key_left + key_right;
  if (grounded) {
    movespeed = Approach(movespeed, 0, 0.5);
    sprite = spr_slipbanan2;
    if (at_last_frame() && std::abs(hsp) < 2) state = states::normal;
  } else {
    movespeed = Approach(movespeed, 6 * move, 0.5);
  }
}

void obj_player::scr_player_runonball() {
  sprite = spr_player_slipnslide;
  int& mach2 = earlier_plans().mach2;
  if (prevstate != state) mach2 = 0;
  if (key_attack && grounded) movespeed = ++mach2 <= 35 ? 4 : 6;
}

void obj_player::scr_player_boulder() { visible = false; }

void obj_player::scr_player_current() {
  sprite = spr_player_slipnslide;
  if (!touching<obj_current>()) state = states::normal;
}

void obj_player::scr_player_hook() {
  if (!key_jump) return;
  state = states::jump;
  sprite = spr_jump;
  vsp = jump_speed;
}

void obj_player::scr_player_blockstance() {
  hsp = Approach(hsp, 0, 0.5);
  if (ended(spr_player_airattackstart)) sprite = spr_player_airattack;
  if (!key_attack) state = states::normal;
}

void obj_player::scr_player_stringjump() {
  move = key_left + key_right;
  movespeed = Approach(movespeed, 8 * move, movespeed * move < 0 ? 0.5 : 0.25);
  if (scr_solid(x + sign(movespeed), y)) movespeed = 0;
  hsp = movespeed;
  if (!stands()) return;
  state = states::normal;
  movespeed = std::abs(movespeed);
  sprite = spr_land;
  create_particle(x, y, Puff::landing);
}

// ---- Rolls and falls of an earlier run ---------------------------------------------------------

void obj_player::scr_player_dashtumble() {
  landAnim = false;
  momemtum = true;
  dir = xscale;
  hsp = xscale * movespeed;
  movespeed = grounded ? std::max(movespeed, std::min(movespeed + 0.5, 10.0)) : 10;
  frame_speed = 0.35;
  const bool jumps = input_buffer_jump > 0 && grounded && !key_down;
  if (jumps) {
    input_buffer_jump = 0;
    jumpstop = false;
    vsp = jump_speed;
  }
  if (jumps || at_last_frame()) {
    state = states::mach2;
    if (jumps || !grounded) sprite = spr_mach2jump;
  }
  if (faces_wall()) {
    jumpstop = true;
    state = states::jump;
    vsp = -4;
    sprite = spr_suplexbump;
    make<obj_bumpeffect>(x + 10 * xscale, y + 10);
  }
}

void obj_player::scr_player_faceplant() {
  hsp = xscale * movespeed;
  move = key_left + key_right;
  movespeed = grounded ? std::max(movespeed, std::min(movespeed + 0.5, 10.0)) : 10;
  frame_speed = 0.35;
  if (at_last_frame()) state = key_attack ? states::mach2 : states::normal;
  if (key_down && stands()) {
    state = states::crouchslide;
    sprite = spr_crouchslip;
    movespeed = 15;
  }
  const double next = x + hsp;
  if (touching<obj_solid>(next, y) && !touching<obj_slope>(next, y) && !touching<obj_destructibles>(next, y))
    crash(2.5, 3);
  leave_cloud(obj_dashcloud2::kind);
}

void obj_player::scr_player_machfreefall() {
  int& mach2 = earlier_plans().mach2;
  if (prevstate != state) mach2 = prevstate == states::mach3 ? 100 : 0;
  hsp = (mach2 ? xscale : move) * movespeed;
  movespeed = mach2 ? 10 : 4;
  move = key_left + key_right;
  sprite = spr_player_machfreefall;
  frame_speed = 0.5;
  if (scr_solid(x + xscale, y)) {
    fall_back(2.5, 2.5);
  } else if (can_jump && input_buffer_jump > 0 && vsp > 0) {
    input_buffer_jump = hsp = 0;
    stompAnim = jumpstop = false;
    jumpAnim = true;
    state = states::handstandjump;
    show(spr_player_hanstandjump);
    create_particle(x, y, Puff::landing);
  } else if (grounded) {
    state = states::freefallland;
    frame = 0;
    jumpstop = false;
    shake(20, 40);
    make<obj_bangeffect>(x, y + 35);
    create_particle(x, y, Puff::landing);
  }
}

// The first gear: from 6 to 8
void obj_player::scr_player_mach1() {
  frame_speed = 0.5;
  landAnim = false;
  dir = xscale;
  move = key_left + key_right;
  const double ahead = x + xscale;
  if (scr_solid(ahead, y) && (!touching<obj_slope>(ahead, y) || scr_solid_slope(ahead, y))) {
    state = states::normal;
    movespeed = 0;
  }
  hsp = xscale * movespeed + conveyor();
  if (move == -xscale) {
    show(spr_mach1);
    momemtum = false;
    movespeed = 6;
    xscale = move;
  }
  if (grounded) {
    movespeed += 0.075;
    if (reached(movespeed, 8)) {
      state = states::mach2;
      puff(Puff::dash);
    }
    if (vsp > 0) jumpstop = false;
    leave_cloud(obj_dashcloud::kind);
    if (vsp > 0 && sprite != spr_mach1) show(spr_mach1);
    if (input_buffer_jump > 0) {
      input_buffer_jump = 0;
      show(spr_airdash1);
      momemtum = jumpAnim = true;
      vsp = jump_speed;
    }
  } else if (sprite != spr_airdash1) {
    sprite = spr_airdash2;
  }
  if (ended(spr_airdash1)) sprite = spr_airdash2;
  if (!key_attack) {
    state = states::normal;
    frame = 0;
  }
  cut_jump(20);
  if (scr_check_groundpound(*this) && !grounded) {
    state = states::freefallprep;
    show(shotgunAnim ? spr_shotgunjump1 : spr_bodyslamstart);
    vsp = -5;
    if (shotgunAnim) scatter_pellets(*this, true);
  }
  scr_dotaunt(*this);
}
