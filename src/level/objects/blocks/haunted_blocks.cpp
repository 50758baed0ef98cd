/*
 * Releases a ghost from a shattered block and runs its attack. While it glides and aims, its place
 * is worked out from the view, so that it scrolls along; once it charges, it moves through the
 * room by itself until it is out of view.
 */
#include "level/objects/blocks/haunted_blocks.h"

#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_johndestructible)
DEFINE_KIND(obj_johnghost)

obj_johndestructible::obj_johndestructible() {
  look_like(spr_johndestructible);
  frame_speed = 0.35;
}
void obj_johndestructible::shatter() {
  obj_destructibles::shatter();
  make<obj_johnghost>(x, y);
}

void obj_johnghost::create() {
  sprite = spr_johnghost;
  frame_speed = 0.35;
  depth = -20;
  playerid = nearest<obj_player1>(x, y);
  constexpr int from_edge = 64;  // pixels
  targetx = playerid && playerid->facing() < 0 ? from_edge : view.width - from_edge;
  currentx = x - view.x;
  sound_event_one_shot_3d("event:/sfx/enemies/johnghost", x, y);
}

void obj_johnghost::end_step() {
  if (state == charges) {
    constexpr double charge_speed = 14;
    x += charge_speed * facing();
    if (outside_view(sprite->width / 2)) remove(*this);
    return;
  }
  if (!playerid) return remove(*this);
  move_with_view();
  if (state == takes_aim) {
    if (--attack_buffer == 0) begin_charge();
  } else if (currentx == targetx) {
    state = takes_aim;
    sprite = spr_johnghost_charge;
  }
}

// Glides to its place in the view, at the player's height, and stays there.
void obj_johnghost::move_with_view() {
  constexpr double speed_across = 2, speed_up_and_down = 8;
  // Straight above or below the player the sign is 0. The ghost then keeps its old direction, as a
  // scale of 0 would leave it without width.
  if (const int side = sign(playerid->x - x)) scale_x = side;
  // end_step() waits for currentx to equal targetx exactly, so this has to end on the target and
  // not step past it.
  currentx = Approach(currentx, targetx, speed_across);
  x = view.x + currentx;
  y = Approach(y, playerid->y, speed_up_and_down);
}

void obj_johnghost::begin_charge() {
  state = charges;
  mask = spr_player_mask;
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
}
