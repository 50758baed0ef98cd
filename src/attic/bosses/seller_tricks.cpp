// The seller's tricks, by which he gets away from the player.

#include "attic/bosses/seller.h"

#include "frame/utilities.h"
#include "level/objects/blows/spikes.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static void show_fall_after_leap(par_boss& seller) {
  if (seller.sprite == spr_mrstick_jump && seller.at_last_frame()) seller.show(spr_mrstick_fall);
}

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
    frames_hovered = 0;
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
  ++frames_hovered;
  y = helicoptery + 32 * std::sin(whole_wave * frames_hovered / 60);  // a wave a second
  movespeed = std::min(movespeed + 0.5, 6.0);
  if (std::floor(x) != std::floor(target_x)) return;
  helicopterstate = sinks;
  movespeed = 0;
}

// Whether a trick has taken him to the other side, or to a wall before it
bool obj_mrstickboss::has_crossed() const { return std::abs(x - target_x) <= 16 || scr_solid(x + facing(), y); }

void obj_mrstickboss::boss_mrstick_panicjump() {
  hsp = facing() * movespeed;
  show_fall_after_leap(*this);
  if (grounded) {
    sprite = spr_mrstick_run;
    movespeed = std::min(movespeed + 0.5, 12.0);
  }
  if (has_crossed()) state = states::normal;
}

// ---- Out of the room, and in again on the other side -------------------------------------------

static void fall_freely(par_boss& seller) {
  seller.hsp = seller.facing() * seller.movespeed;
  seller.vsp = std::min(seller.vsp + 0.5, 20.0);
}

// Whether he comes down on a floor inside the room. On his way he also falls through solids.
static bool lands_in_room(const par_boss& seller) {
  const bool is_free = !seller.scr_solid(seller.x, seller.y);
  const bool lands = seller.vsp > 0 && is_free && seller.scr_solid(seller.x, seller.y + seller.vsp);
  return lands && seller.x > 0 && seller.x < room_width();
}

static bool has_fallen_out(const par_boss& seller) { return seller.y > room_height() + seller.sprite->height; }

void obj_mrstickboss::boss_mrstick_jump() {
  fall_freely(*this);
  show_fall_after_leap(*this);
  if (!warped) {
    leave_room();
  } else if (lands_in_room(*this)) {
    state = states::normal;
    return;
  }
  if (has_fallen_out(*this)) y = room_height() / 4;  // he starts again from above
}

// Takes the seller to the other side as soon as he has passed a side of the room. If he falls through the floor before
// that, he starts again from the other side.
void obj_mrstickboss::leave_room() {
  const double left = -sprite->width, right = room_width() + sprite->width;
  scale_x = -way_to_centre();
  if (x > right || x < left) {
    x = x > right ? left : right;
    scale_x = way_to_centre();
    warped = true;
  } else if (has_fallen_out(*this)) {
    x = facing() > 0 ? left : right;
  }
}

// ---- Smoke, and spring shoes -------------------------------------------------------------------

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
  if (!has_crossed()) return;
  state = states::normal;
  movespeed = 6;
}

// A jump so high that he is dazed when he lands, in the middle of the room: he stops above it.
void obj_mrstickboss::boss_mrstick_springshoes() {
  hsp = facing() * movespeed;
  show_fall_after_leap(*this);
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

static double height_of_entry() { return room_height() / 3; }

void obj_mrstickboss::boss_mrstick_cardboard() {
  hsp = vsp = 0;
  --cardboard_buffer;
  if (cardboard_buffer > 0 && exists<obj_mrstickcardboard>()) return;
  destroy_all<obj_mrstickcardboard>();
  state = states::cardboardend;
  movespeed = 8;
  x = target_x;
  y = height_of_entry();
  scale_x = way_to_centre();
}

// Jumps into the room from the side.
void obj_mrstickboss::boss_mrstick_cardboardend() {
  fall_freely(*this);
  sprite = spr_mrstick_fall;
  if (y > room_height()) y = height_of_entry();
  if (!lands_in_room(*this)) return;
  state = states::normal;
  for (auto& spike : all<obj_spike>()) remove(spike);  // his cardboard figures have left them
}
