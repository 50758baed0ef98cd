// The prankster's stunts in the air: the pogo stick and the jetpack.

#include "attic/bosses/prankster.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The pogo stick ----------------------------------------------------------------------------

void obj_noisebossOLD::mount_pogo(bool with_bombs) {
  state = hops;
  pogo = {.frames_left = 240 + 60 * chance.whole(0, 4), .drops_bombs = with_bombs};
  show(spr_playerN_pogofall);
}

// The pogo stick is pressed together where it lands, then pushes him off, each time faster.
void obj_noisebossOLD::boss_noise_pogo() {
  constexpr int pushes_off = 4;  // drawing of the bounce
  frame_speed = 0.35;
  --pogo.frames_left;
  const bool bounces = sprite == spr_playerN_pogobounce || sprite == spr_playerN_pogobouncemach;
  const bool lands = stands() && !bounces;
  if (lands && pogo.frames_left <= 0) {
    movespeed = 6;
    state = states::normal;
    return;
  }
  if (lands) land_with_pogo();
  else if (bounces && frame >= pushes_off && !pogo.has_pushed_off) push_off_with_pogo();
  else if (!grounded) fly_with_pogo();
  hsp = facing() * movespeed;
  if (at_last_frame() && pogo.has_pushed_off) show(pogo.is_charged ? spr_playerN_pogofallmach : spr_playerN_pogofall);
  drop_bombs_near_target();
}

// The prankster turns round at walls.
void obj_noisebossOLD::fly_with_pogo() {
  if (movespeed < 6) movespeed += 0.5;
  if (scr_solid(x + facing(), y)) scale_x = -scale_x;
}

void obj_noisebossOLD::land_with_pogo() {
  vsp = movespeed = 0;
  pogo.has_pushed_off = false;
  create_particle(x, y, Puff::landing);
  show(pogo.is_charged ? spr_playerN_pogobouncemach : spr_playerN_pogobounce);
}

// With bombs he bounces higher, and not so fast.
void obj_noisebossOLD::push_off_with_pogo() {
  pogo.has_pushed_off = true;
  const double top_speed = pogo.drops_bombs ? 15 : 24;
  vsp = pogo.drops_bombs ? -12 : -6;
  pogo.speed = std::min(pogo.speed + (angry() ? 8 : 4), top_speed);
  movespeed = pogo.speed;
  if (pogo.speed > 12) pogo.is_charged = true;
}

// One bomb each time he passes over the player
void obj_noisebossOLD::drop_bombs_near_target() {
  constexpr double near = 64;  // pixels
  if (gap_to_target() > near) {
    pogo.has_dropped_one = false;
  } else if (pogo.drops_bombs && !pogo.has_dropped_one && !grounded && vsp < 5) {
    pogo.has_dropped_one = true;
    leave_bomb().be_dropped();
  }
}

// ---- The jetpack -------------------------------------------------------------------------------

static constexpr double jetpack_speed = 15, angry_jetpack_speed = 20;  // pixels a frame. He slows down to the first

void obj_noisebossOLD::start_jetpack(bool jumps_off) {
  plan.jetpackcancel = jumps_off;
  plan.jumpcount = jumps_off && angry() ? 1 : 0;
  movespeed = 0;
  state = ignites;
  show(spr_playerN_jetpackstart);
}

void obj_noisebossOLD::boss_noise_jetpackstart() {
  hsp = vsp = grav = 0;
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = flies;
  movespeed = angry() ? angry_jetpack_speed : jetpack_speed;
  show(angry() ? spr_playerN_jetpackslide : spr_playerN_jetpackboost);
}

void obj_noisebossOLD::boss_noise_jetpack() {
  frame_speed = 0.5;
  if (movespeed > jetpack_speed) movespeed -= 0.1;
  hsp = facing() * movespeed;
  vsp = 3 * sign(target().y - y);
  grav = 0;
  constexpr double near = 200;  // pixels
  if (plan.jetpackcancel && gap_to_target() < near) return spin_jump(movespeed);
  if (bounce_off_wall()) shake(3, 3);
}

void obj_noisebossOLD::spin_jump(double speed) {
  state = spin_jumps;
  movespeed = speed;
  vsp = -15;
  grounded = false;
  show(spr_playerN_noisebombspinjump);
  particle_set_scale(Puff::dash, facing(), 1);
  create_particle(x, y, Puff::dash);
}

// The prankster steers towards the player, and slows down above him.
void obj_noisebossOLD::boss_noise_jetpackspin() {
  frame_speed = 0.35;
  constexpr double above_player = 16;  // pixels
  if (gap_to_target() > above_player) {
    scale_x = way_to_target();
    if (movespeed < 6) movespeed += 0.1;
  } else {
    movespeed = Approach(movespeed, 0, 0.1);
  }
  hsp = facing() * movespeed;
  if (!stands()) return;
  if (plan.jumpcount > 0) {
    --plan.jumpcount;
    return spin_jump(spin_jump_speed);
  }
  state = states::normal;
}
