// The seller's tricks, by which he gets away from the player.

#include "attic/bosses/seller.h"

#include "frame/utilities.h"
#include "level/objects/blows/spikes.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

void obj_mrstickboss::decide_attack() {
  targetstunned = 0;
  attack_cooldown = attack_max();
  state = chance.one_of<int>({states::shield, states::helicopterhat, states::panicjump, states::jump,
                              states::smokebombstart, states::springshoes, states::cardboard});
  const int inwards = way_to_centre();
  target_x = far_side();  // most tricks take him there
  switch (state) {
    case states::shield:
      movespeed = hsp = 0;
      shield_buffer = 180;
      return show(spr_mrstick_shield);
    case states::helicopterhat:
      leap({.up = 14}, inwards);
      helicopterstate = rises;
      return show(spr_mrstick_helicopterhat);
    case states::panicjump: return leap({.up = 11, .ahead = 10}, inwards);
    case states::jump:
      warped = false;
      return leap({.up = 11, .ahead = 12}, -inwards);
    case states::smokebombstart:
      scale_x = inwards;
      return show(spr_mrstick_idle);
    case states::springshoes: return leap({.up = 20, .ahead = 4}, inwards);
    default: return hide_behind_cardboard();  // states::cardboard
  }
}

void obj_mrstickboss::leap(Leap speed, int way) {
  show(spr_mrstick_jump);
  scale_x = way;
  vsp = -speed.up;
  hsp = 0;
  movespeed = speed.ahead;
  grounded = false;
}

static void show_fall_after_leap(par_boss& seller) {
  if (seller.sprite == spr_mrstick_jump && seller.at_last_frame()) seller.show(spr_mrstick_fall);
}

// ---- Inside the room ---------------------------------------------------------------------------

void obj_mrstickboss::boss_mrstick_shield() {
  --shield_buffer;
  if (shield_buffer <= 0) state = states::normal;
}

// The hat carries him up, over to the other side, and down again.
void obj_mrstickboss::boss_mrstick_helicopterhat() {
  hsp = 0;
  x = Approach(x, target_x, movespeed);
  switch (helicopterstate) {
    case rises:
      if (vsp < 0) return;
      helicopterstate = hovers;
      helicoptery = y;
      frames_hovered = 0;
      [[fallthrough]];
    case hovers:
      hover();
      if (std::floor(x) != std::floor(target_x)) return;
      helicopterstate = sinks;
      movespeed = 0;
      [[fallthrough]];
    case sinks:
      scale_x = way_to_centre();
      if (stands()) state = states::normal;
      else vsp = 5;
  }
}

// Bobs up and down once a second, and gets faster on the way across.
void obj_mrstickboss::hover() {
  constexpr double whole_wave = 2 * 3.14159265, height_of_wave = 32;  // radians, pixels
  vsp = grav = 0;
  ++frames_hovered;
  y = helicoptery + height_of_wave * std::sin(whole_wave * frames_hovered / 60);
  movespeed = std::min(movespeed + 0.5, 6.0);
}

// Whether a trick has taken him to the other side, or to a wall before it
bool obj_mrstickboss::has_crossed() const { return std::abs(x - target_x) <= 16 || scr_solid(x + facing(), y); }

// Leaps towards the other side, and runs the rest of the way.
void obj_mrstickboss::boss_mrstick_panicjump() {
  hsp = facing() * movespeed;
  show_fall_after_leap(*this);
  if (grounded) {
    sprite = spr_mrstick_run;
    movespeed = std::min(movespeed + 0.5, 12.0);
  }
  if (has_crossed()) state = states::normal;
}

void obj_mrstickboss::boss_mrstick_smokebombstart() {
  hsp = 0;
  if (!at_last_frame()) return;
  state = states::smokebombcrawl;
  movespeed = 12;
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
  movespeed = normal_spd;
}

// A jump so high that he is dazed when he lands, in the middle of the room: he stops above it.
void obj_mrstickboss::boss_mrstick_springshoes() {
  constexpr double near_middle = 16;  // pixels to either side
  hsp = facing() * movespeed;
  show_fall_after_leap(*this);
  if (std::abs(x - room_width() / 2) <= near_middle) movespeed = Approach(movespeed, 0, 0.5);
  if (!stands()) return;
  hsp = vsp = 0;
  state = states::stun;
  stunned = 100;
  show(spr_mrstick_hurt);
  shake(3, 3);
}

// ---- Out of the room, and in again on the other side -------------------------------------------

// The place just outside the room, on the side that is farther from the seller
static double beyond_far_side(const par_boss& seller) {
  const int width = seller.sprite->width;
  return seller.x > room_width() / 2 ? -width : room_width() + width;
}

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
  if (warped && lands_in_room(*this)) {
    state = states::normal;
    return;
  }
  if (!warped) leave_room();
  if (has_fallen_out(*this)) y = room_height() / 4;  // he starts again from above
}

// Takes the seller to the other side as soon as he has passed a side of the room. If he falls through the floor before
// that, he starts again from the other side.
void obj_mrstickboss::leave_room() {
  const int width = sprite->width;
  const bool has_left = x < -width || x > room_width() + width;
  scale_x = -way_to_centre();
  if (!has_left && !has_fallen_out(*this)) return;
  x = beyond_far_side(*this);
  if (!has_left) return;
  warped = true;
  scale_x = way_to_centre();
}

// ---- The cardboard -----------------------------------------------------------------------------

// Leaves a cardboard figure at his place, and waits outside the room.
void obj_mrstickboss::hide_behind_cardboard() {
  auto& decoy = make<obj_mrstickcardboard>(x, y);
  decoy.sprite = spr_mrstick_cardboard;
  decoy.scale_x = scale_x;
  decoy.depth = depth;
  target_x = beyond_far_side(*this);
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
