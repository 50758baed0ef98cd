// The prankster's stunts on the floor: jumps, spins, slides and the skateboard.

#include "attic/bosses/prankster.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "sprites.h"

static constexpr double turning_room = 116;  // pixels from a wall at which he turns the skateboard

// ---- The jump, with a spin at its top and a slide at its end -----------------------------------

void obj_noisebossOLD::start_jump() {
  if (angry()) slideskateboard = true;
  state = jumps;
  movespeed = 6;
  vsp = -11;
  show(spr_playerN_jump);
}

void obj_noisebossOLD::boss_noise_jump() {
  frame_speed = 0.35;
  hsp = facing() * movespeed;
  if (sprite == spr_playerN_jump && at_last_frame()) show(spr_playerN_fall);
  if (!plan.has_spun && vsp >= 0) {
    plan.has_spun = true;
    return spin(10, jumps);
  }
  if (stands()) start_slide();
}

// ---- The spin, and the slide -------------------------------------------------------------------

void obj_noisebossOLD::spin(double speed, int next) {
  after_spin = next;
  state = spins;
  movespeed = speed;
  spin_buffer = 18;
  show(spr_playerN_spin);
}

// A spin ends with its picture. Before that, he may slide on, ride away or spin anew.
void obj_noisebossOLD::boss_noise_handstandjump() {
  frame_speed = 0.35;
  const bool slows_down = after_spin == states::normal || after_spin == slides;
  if (slows_down) movespeed = Approach(movespeed, 0, 0.35);
  hsp = facing() * movespeed;
  if (at_last_frame()) return end_spin();
  const bool spins_again = plan.spin_count > 0;
  if (!spins_again && after_spin == slides && movespeed < 10) return start_slide();
  if (spins_again || after_spin == rides) {
    --spin_buffer;
    if (spin_buffer <= 0) return follow_up_spin();
  }
  bounce_off_wall();
}

void obj_noisebossOLD::end_spin() {
  const bool is_in_jump = after_spin == jumps;
  movespeed = is_in_jump ? 6 : 0;
  state = is_in_jump ? jumps : states::normal;
  if (is_in_jump) show(spr_playerN_fall);
}

// Breaks the spin off for the ride, or for the next spin.
void obj_noisebossOLD::follow_up_spin() {
  if (after_spin == rides) return ride(spr_playerN_mach3, 16);
  --plan.spin_count;
  spin(spin_speed, after_spin);
}

void obj_noisebossOLD::start_slide() {
  state = slides;
  plan.skateboard_turns = 1;  // if the slide ends on the skateboard
  movespeed = 15;
  show(spr_playerN_crouchslip);
}

void obj_noisebossOLD::boss_noise_crouchslide() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.35);
  hsp = facing() * movespeed;
  if (slideskateboard && wall_within(turning_room)) return turn_board();
  if (movespeed > 0) bounce_off_wall();
  else if (slideskateboard) ride(spr_playerN_mach1, 0);
  else state = states::normal;
}

// ---- The skateboard ----------------------------------------------------------------------------

// An angry prankster spins first.
void obj_noisebossOLD::start_ride(int skateboard_turns) {
  plan.skateboard_turns = skateboard_turns;
  if (!angry()) return ride(spr_playerN_mach1, 0);
  spin(spin_speed, rides);
}

void obj_noisebossOLD::ride(Sprite look, double speed) {
  state = rides;
  movespeed = speed;
  show(look);
}

void obj_noisebossOLD::turn_board() {
  state = turns;
  movespeed = 12;
  show(spr_playerN_machslideboost);
}

void obj_noisebossOLD::boss_noise_skateboard() {
  frame_speed = 0.35;
  movespeed = std::min(movespeed + 0.5, 18.0);
  hsp = facing() * movespeed;
  if (sprite == spr_playerN_mach1 && at_last_frame()) show(spr_playerN_mach);
  if (plan.skateboard_turns > 0 && wall_within(turning_room)) return turn_board();
  if (bounce_off_wall()) shake(3, 3);
}

void obj_noisebossOLD::boss_noise_skateboardturn() {
  frame_speed = 0.35;
  movespeed = Approach(movespeed, 0, 0.4);
  hsp = facing() * movespeed;
  if (!at_last_frame()) return;
  scale_x = -scale_x;
  --plan.skateboard_turns;
  if (angry()) ride(spr_playerN_mach3, 15);
  else ride(spr_playerN_mach, 12);
}
