// The prankster's stunts on the floor: spins, slides, the skateboard and bombs.

#include "attic/bosses/prankster.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

static constexpr double turning_room = 116;  // pixels from a wall at which he turns the skateboard

// ---- On the floor ------------------------------------------------------------------------------

void obj_noisebossOLD::start_jump() {
  has_spun = false;
  if (angry) slideskateboard = true;
  state = states::jump;
  movespeed = 6;
  vsp = -11;
  show(spr_playerN_jump);
}

// An angry prankster spins first.
void obj_noisebossOLD::start_ride(int turns) {
  skateboard_turns = turns;
  if (!angry) return ride(spr_playerN_mach1, 0);
  spin(spin_speed, AfterSpin::rides);
}

void obj_noisebossOLD::spin(double speed, AfterSpin after) {
  after_spin = after;
  state = states::handstandjump;
  movespeed = speed;
  spin_buffer = 18;
  show(spr_playerN_spin);
}

// A spin ends with its picture. Before that, he may slide on, ride away or spin anew.
void obj_noisebossOLD::boss_noise_handstandjump() {
  frame_speed = 0.35;
  const bool slows_down = after_spin == AfterSpin::stops || after_spin == AfterSpin::slides;
  if (slows_down) movespeed = Approach(movespeed, 0, 0.35);
  hsp = facing() * movespeed;
  if (at_last_frame()) return end_spin();
  const bool spins_again = spin_count > 0;
  if (!spins_again && after_spin == AfterSpin::slides && movespeed < 10) return start_slide();
  if (spins_again || after_spin == AfterSpin::rides) {
    --spin_buffer;
    if (spin_buffer <= 0) return follow_up_spin();
  }
  bounce_off_wall();
}

// The picture of the spin has ended.
void obj_noisebossOLD::end_spin() {
  if (after_spin != AfterSpin::falls) {
    movespeed = 0;
    state = states::normal;
    return;
  }
  movespeed = 6;
  state = states::jump;
  show(spr_playerN_fall);
}

// Breaks the spin off for the ride, or for the next spin.
void obj_noisebossOLD::follow_up_spin() {
  if (after_spin == AfterSpin::rides) return ride(spr_playerN_mach3, 16);
  --spin_count;
  spin(spin_speed, after_spin);
}

void obj_noisebossOLD::start_slide() {
  state = states::crouchslide;
  skateboard_turns = 1;  // if the slide ends on the skateboard
  movespeed = 15;
  show(spr_playerN_crouchslip);
}

void obj_noisebossOLD::boss_noise_crouchslide() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.35);
  hsp = facing() * movespeed;
  if (slideskateboard && wall_within(turning_room)) return turn_board();
  if (movespeed > 0) {
    bounce_off_wall();
    return;
  }
  if (slideskateboard) return ride(spr_playerN_mach1, 0);
  state = states::normal;
}

void obj_noisebossOLD::ride(Sprite look, double speed) {
  state = states::skateboard;
  movespeed = speed;
  show(look);
}

void obj_noisebossOLD::turn_board() {
  state = states::skateboardturn;
  movespeed = 12;
  show(spr_playerN_machslideboost);
}

void obj_noisebossOLD::boss_noise_skateboard() {
  frame_speed = 0.35;
  movespeed = std::min(movespeed + 0.5, 18.0);
  hsp = facing() * movespeed;
  if (sprite == spr_playerN_mach1 && at_last_frame()) show(spr_playerN_mach);
  if (skateboard_turns > 0 && wall_within(turning_room)) return turn_board();
  if (bounce_off_wall()) shake(3, 3);
}

void obj_noisebossOLD::boss_noise_skateboardturn() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.4);
  hsp = facing() * movespeed;
  if (!at_last_frame()) return;
  scale_x = -scale_x;
  --skateboard_turns;
  if (angry) ride(spr_playerN_mach3, 15);
  else ride(spr_playerN_mach, 12);
}

// A jump with a spin at its top and a slide at its end.
void obj_noisebossOLD::boss_noise_jump() {
  frame_speed = 0.35;
  hsp = facing() * movespeed;
  if (sprite == spr_playerN_jump && at_last_frame()) show(spr_playerN_fall);
  if (!has_spun && vsp >= 0) {
    has_spun = true;
    return spin(10, AfterSpin::falls);
  }
  if (stands()) start_slide();
}

// ---- Bombs -------------------------------------------------------------------------------------

// Places a bomb. One that would be inside a wall is pushed on until it is free.
obj_noisebossbomb& obj_noisebossOLD::leave_bomb(double ahead) {
  auto& bomb = make<obj_noisebossbomb>(x + ahead, y);
  for (int steps = room_width(); steps > 0 && bomb.scr_solid(bomb.x, bomb.y); --steps) bomb.x += facing();
  bomb.scale_x = facing();
  return bomb;
}

void obj_noisebossOLD::throw_bomb() {
  state = states::throwing;
  show(spr_playerN_noisebombthrow);
  leave_bomb().movespeed = 6;
}

void obj_noisebossOLD::kick_bomb() {
  state = states::throwing;
  bombkicked = false;
  show(spr_playerN_noisebombkick);
}

void obj_noisebossOLD::leave_kicked_bomb() {
  bombkicked = true;
  auto& bomb = leave_bomb(20);
  bomb.movespeed = 10;
  bomb.slides = true;
  bomb.sprite = spr_playerN_noisebombslide;
  bomb.mask = spr_crouchmask;
}

// Throws and kicks take turns, for as many bombs as are left.
void obj_noisebossOLD::boss_noise_throwing() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.5);
  hsp = facing() * movespeed;
  const bool kicks = sprite == spr_playerN_noisebombkick;
  constexpr int foot_hits = 4;  // drawing of the kick
  if (kicks && frame >= foot_hits && !bombkicked) leave_kicked_bomb();
  if (!at_last_frame()) return;
  if (bombcount <= 0) {
    state = states::normal;
    return;
  }
  --bombcount;
  if (kicks) throw_bomb();
  else kick_bomb();
}
