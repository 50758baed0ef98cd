// The seller's tricks, by which he gets away from the player.

#include "attic/bosses/seller.h"

#include "frame/utilities.h"
#include "level/objects/blows/spikes.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- Which trick -------------------------------------------------------------------------------

struct Leap {
  double up = 0, ahead = 0;  // pixels a frame
};
static void leap(obj_mrstickboss& boss, Leap speed, int way) {
  boss.show(spr_mrstick_jump);
  boss.scale_x = way;
  boss.vsp = -speed.up;
  boss.hsp = 0;
  boss.movespeed = speed.ahead;
  boss.grounded = false;
}

static void hide_behind_cardboard(obj_mrstickboss& boss);  // see "The cardboard"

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
      leap(*this, {.up = 14}, inwards);
      helicopterstate = rises;
      return show(spr_mrstick_helicopterhat);
    case states::panicjump: return leap(*this, {.up = 11, .ahead = 10}, inwards);
    case states::jump:
      warped = false;
      return leap(*this, {.up = 11, .ahead = 12}, -inwards);
    case states::smokebombstart:
      scale_x = inwards;
      return show(spr_mrstick_idle);
    case states::springshoes: return leap(*this, {.up = 20, .ahead = 4}, inwards);
    default: return hide_behind_cardboard(*this);  // states::cardboard
  }
}

static void show_fall_after_leap(par_boss& seller) {
  if (seller.sprite == spr_mrstick_jump && seller.at_last_frame()) seller.show(spr_mrstick_fall);
}

// ---- Inside the room ---------------------------------------------------------------------------

static void boss_mrstick_shield(obj_mrstickboss& boss) {
  --boss.shield_buffer;
  if (boss.shield_buffer <= 0) boss.state = states::normal;
}

// Bobs up and down once a second, and gets faster on the way across.
static void hover(obj_mrstickboss& boss) {
  constexpr double height = 32, lasts = 1;  // of a wave: pixels, seconds
  boss.vsp = boss.grav = 0;
  boss.y = boss.helicoptery + Wave(-height, height, lasts, 0);
  boss.movespeed = std::min(boss.movespeed + 0.5, 6.0);
}

// The hat carries him up, over to the other side, and down again.
static void boss_mrstick_helicopterhat(obj_mrstickboss& boss) {
  boss.hsp = 0;
  boss.x = Approach(boss.x, boss.target_x, boss.movespeed);
  switch (boss.helicopterstate) {
    case obj_mrstickboss::rises:
      if (boss.vsp < 0) return;
      boss.helicopterstate = boss.hovers;
      boss.helicoptery = boss.y;
      [[fallthrough]];
    case obj_mrstickboss::hovers:
      hover(boss);
      if (std::floor(boss.x) != std::floor(boss.target_x)) return;
      boss.helicopterstate = boss.sinks;
      boss.movespeed = 0;
      [[fallthrough]];
    case obj_mrstickboss::sinks:
      boss.scale_x = boss.way_to_centre();
      if (boss.stands()) boss.state = states::normal;
      else boss.vsp = 5;
  }
}

// Whether a trick has taken him to the other side, or to a wall before it
static bool has_crossed(const obj_mrstickboss& boss) {
  return std::abs(boss.x - boss.target_x) <= 16 || boss.scr_solid(boss.x + boss.facing(), boss.y);
}

// Leaps towards the other side, and runs the rest of the way.
static void boss_mrstick_panicjump(obj_mrstickboss& boss) {
  boss.hsp = boss.facing() * boss.movespeed;
  show_fall_after_leap(boss);
  if (boss.grounded) {
    boss.sprite = spr_mrstick_run;
    boss.movespeed = std::min(boss.movespeed + 0.5, 12.0);
  }
  if (has_crossed(boss)) boss.state = states::normal;
}

// Leaves a large cloud of smoke, which hides the seller's start.
static void leave_smoke(const par_boss& seller) {
  auto& smoke = make<obj_chainsawpuff>(seller.x, seller.y);
  smoke.scale_x = smoke.scale_y = 8;
  smoke.alpha = 1;
  smoke.frame_speed = 0.1;
  smoke.vsp = 0;
  smoke.depth = seller.depth - 10;
}

static void boss_mrstick_smokebombstart(obj_mrstickboss& boss) {
  boss.hsp = 0;
  if (!boss.at_last_frame()) return;
  boss.state = states::smokebombcrawl;
  boss.movespeed = 12;
  boss.show(spr_mrstick_run);
  leave_smoke(boss);
}

static void boss_mrstick_smokebombcrawl(obj_mrstickboss& boss) {
  boss.hsp = boss.facing() * boss.movespeed;
  if (!has_crossed(boss)) return;
  boss.state = states::normal;
  boss.movespeed = boss.normal_spd;
}

// A jump so high that he is dazed when he lands, in the middle of the room: he stops above it.
static void boss_mrstick_springshoes(obj_mrstickboss& boss) {
  constexpr double near_middle = 16;  // pixels to either side
  boss.hsp = boss.facing() * boss.movespeed;
  show_fall_after_leap(boss);
  if (std::abs(boss.x - room_width() / 2) <= near_middle) boss.movespeed = Approach(boss.movespeed, 0, 0.5);
  if (!boss.stands()) return;
  boss.hsp = boss.vsp = 0;
  boss.state = states::stun;
  boss.stunned = 100;
  boss.show(spr_mrstick_hurt);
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

// Takes the seller to the other side as soon as he has passed a side of the room. If he falls through the floor before
// that, he starts again from the other side.
static void leave_room(obj_mrstickboss& boss) {
  const int width = boss.sprite->width;
  const bool has_left = boss.x < -width || boss.x > room_width() + width;
  boss.scale_x = -boss.way_to_centre();
  if (!has_left && !has_fallen_out(boss)) return;
  boss.x = beyond_far_side(boss);
  if (!has_left) return;
  boss.warped = true;
  boss.scale_x = boss.way_to_centre();
}

static void boss_mrstick_jump(obj_mrstickboss& boss) {
  fall_freely(boss);
  show_fall_after_leap(boss);
  if (boss.warped && lands_in_room(boss)) {
    boss.state = states::normal;
    return;
  }
  if (!boss.warped) leave_room(boss);
  if (has_fallen_out(boss)) boss.y = room_height() / 4;  // he starts again from above
}

// ---- The cardboard -----------------------------------------------------------------------------

// Leaves a cardboard figure at his place, and waits outside the room.
static void hide_behind_cardboard(obj_mrstickboss& boss) {
  auto& decoy = make<obj_mrstickcardboard>(boss.x, boss.y);
  decoy.sprite = spr_mrstick_cardboard;
  decoy.scale_x = boss.scale_x;
  decoy.depth = boss.depth;
  boss.target_x = beyond_far_side(boss);
  boss.cardboard_buffer = 180;
  boss.x = boss.y = -400;
}

static double height_of_entry() { return room_height() / 3; }

static void boss_mrstick_cardboard(obj_mrstickboss& boss) {
  boss.hsp = boss.vsp = 0;
  --boss.cardboard_buffer;
  if (boss.cardboard_buffer > 0 && exists<obj_mrstickcardboard>()) return;
  destroy_all<obj_mrstickcardboard>();
  boss.state = states::cardboardend;
  boss.movespeed = 8;
  boss.x = boss.target_x;
  boss.y = height_of_entry();
  boss.scale_x = boss.way_to_centre();
}

// Jumps into the room from the side.
static void boss_mrstick_cardboardend(obj_mrstickboss& boss) {
  fall_freely(boss);
  boss.sprite = spr_mrstick_fall;
  if (boss.y > room_height()) boss.y = height_of_entry();
  if (!lands_in_room(boss)) return;
  boss.state = states::normal;
  destroy_all<obj_spike>();  // his cardboard figures have left them
}

static const AddedRows<MoveOf<obj_mrstickboss>> sellers_tricks = {
    {states::shield, boss_mrstick_shield, {.attacks = true}},
    {states::helicopterhat, boss_mrstick_helicopterhat},
    {states::panicjump, boss_mrstick_panicjump},
    {states::smokebombstart, boss_mrstick_smokebombstart, {.attacks = true}},
    {states::smokebombcrawl, boss_mrstick_smokebombcrawl},
    {states::springshoes, boss_mrstick_springshoes},
    {states::jump, boss_mrstick_jump, {.attacks = true, .through_walls = true}},
    {states::cardboard, boss_mrstick_cardboard, {.attacks = true, .through_walls = true}},
    {states::cardboardend, boss_mrstick_cardboardend, {.attacks = true, .through_walls = true}},
};
