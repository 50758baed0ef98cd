// The seller's tricks, by which he gets away from the player.

#include "attic/bosses/seller.h"

#include "frame/utilities.h"
#include "level/objects/blows/spikes.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

void obj_mrstickboss::boss_mrstick_shield() {
  --shield_buffer;
  if (shield_buffer <= 0) state = states::normal;
}

// The hat carries him to the other side.
void obj_mrstickboss::boss_mrstick_helicopterhat() {
  hsp = 0;
  x = Approach(x, target_x, movespeed);
  if (helicopterstate == rises && vsp >= 0) {
    helicopterstate = hovers;
    helicoptery = y;
    hover_ = 0;
  }
  if (helicopterstate == hovers) hover();
  if (helicopterstate != sinks) return;
  scale_x = way_to_centre();
  if (stands()) state = states::normal;
  else vsp = 5;
}

void obj_mrstickboss::hover() {
  constexpr double whole_wave = 2 * 3.14159265;  // radians
  vsp = grav = 0;
  ++hover_;
  y = helicoptery + 32 * std::sin(whole_wave * hover_ / 60);  // a wave a second
  movespeed = std::min(movespeed + 0.5, 6.0);
  if (std::floor(x) != std::floor(target_x)) return;
  helicopterstate = sinks;
  movespeed = 0;
}

void obj_mrstickboss::show_fall_after_leap() {
  if (sprite == spr_mrstick_jump && at_last_frame()) show(spr_mrstick_fall);
}

void obj_mrstickboss::boss_mrstick_panicjump() {
  hsp = facing() * movespeed;
  show_fall_after_leap();
  if (grounded) {
    sprite = spr_mrstick_run;
    movespeed = std::min(movespeed + 0.5, 12.0);
  }
  if (std::abs(x - target_x) <= 16 || scr_solid(x + facing(), y)) state = states::normal;
}

void obj_mrstickboss::fall_freely() {
  hsp = facing() * movespeed;
  vsp = std::min(vsp + 0.5, 20.0);
}

// Whether he comes down on a floor inside the room. On his way he also falls through solids.
bool obj_mrstickboss::lands_in_room() const {
  const bool lands = vsp > 0 && !scr_solid(x, y) && scr_solid(x, y + vsp);
  return lands && x > 0 && x < room_width();
}

bool obj_mrstickboss::has_fallen_out() const { return y > room_height() + sprite->height; }

// The seller jumps out of the room on one side, and comes in again on the other.
void obj_mrstickboss::boss_mrstick_jump() {
  fall_freely();
  show_fall_after_leap();
  if (warped && lands_in_room()) {
    state = states::normal;
    return;
  }
  if (!warped) pass_side_of_room();
  if (has_fallen_out()) y = room_height() / 4;  // he starts again from above
}

// Takes the seller to the other side as soon as he is out of the room, or has fallen through its floor.
void obj_mrstickboss::pass_side_of_room() {
  const double left = -sprite->width, right = room_width() + sprite->width;
  scale_x = -way_to_centre();
  if (x > right || x < left) {
    x = x > right ? left : right;
    scale_x = way_to_centre();
    warped = true;
  } else if (has_fallen_out()) {
    x = facing() > 0 ? left : right;
  }
}

void obj_mrstickboss::boss_mrstick_smokebombstart() {
  hsp = 0;
  if (!at_last_frame()) return;
  state = states::smokebombcrawl;
  movespeed = 12;
  target_x = far_side();
  show(spr_mrstick_run);
  auto& smoke = make<obj_chainsawpuff>(x, y);
  smoke.scale_x = smoke.scale_y = 8;
  smoke.alpha = 1;
  smoke.frame_speed = 0.1;
  smoke.vsp = 0;
  smoke.depth = depth - 10;
}

void obj_mrstickboss::boss_mrstick_smokebombcrawl() {
  hsp = facing() * movespeed;
  if (std::abs(x - target_x) > 16 && !scr_solid(x + facing(), y)) return;
  state = states::normal;
  movespeed = 6;
}

// A jump so high that he is dazed when he lands, in the middle of the room: he stops above it.
void obj_mrstickboss::boss_mrstick_springshoes() {
  hsp = facing() * movespeed;
  show_fall_after_leap();
  constexpr double above = 16;  // pixels to either side
  if (std::abs(x - room_width() / 2) <= above) movespeed = Approach(movespeed, 0, 0.5);
  if (!stands()) return;
  hsp = vsp = 0;
  state = states::stun;
  stunned = 100;
  show(spr_mrstick_hurt);
  shake(3, 3);
}

// ---- The cardboard -----------------------------------------------------------------------------

// Leaves a cardboard figure at his place, and waits outside the room.
void obj_mrstickboss::hide_behind_cardboard() {
  auto& decoy = make<obj_mrstickcardboard>(x, y);
  decoy.sprite = spr_mrstick_cardboard;
  decoy.scale_x = scale_x;
  decoy.depth = depth;
  target_x = x > room_width() / 2 ? -sprite->width : room_width() + sprite->width;
  cardboard_buffer = 180;
  x = y = -400;
}

void obj_mrstickboss::boss_mrstick_cardboard() {
  hsp = vsp = 0;
  --cardboard_buffer;
  if (cardboard_buffer > 0 && exists<obj_mrstickcardboard>()) return;
  destroy_all<obj_mrstickcardboard>();
  state = states::cardboardend;
  movespeed = 8;
  x = target_x;
  y = room_height() / 3;
  scale_x = way_to_centre();
}

// Jumps into the room from the side.
void obj_mrstickboss::boss_mrstick_cardboardend() {
  fall_freely();
  sprite = spr_mrstick_fall;
  if (y > room_height()) y = room_height() / 3;
  if (!lands_in_room()) return;
  state = states::normal;
  for (auto& spike : all<obj_spike>()) remove(spike);  // his cardboard figures have left them
}
