/*
 * Animates the gate and keeps a separate solid that does the blocking. open() and close() only
 * start an animation; step() notices its end and then removes or adds the solid.
 */
#include "level/objects/blocks/factory_gate.h"

#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_factorygate)

obj_factorygate::obj_factorygate() {
  sprite = spr_factorygate_opened;
  frame_speed = 0.35;
  depth = 2;
}

void obj_factorygate::open() {
  state = opening;
  show(spr_factorygate_open);
}

void obj_factorygate::close() {
  state = closing;
  show(spr_factorygate_close);
}

void obj_factorygate::step() {
  if (state == opening && at_last_frame()) {
    state = opened;
    sprite = spr_factorygate_opened;
    if (blockinst) remove(*blockinst);
  }
  if (state == closing && at_last_frame()) state = closed;
  if (state != closed) return;
  frame = frames() - 1;  // keeps the last picture of its animation
  // Waits until the player has left the gate, so that the solid doesn't appear on top of him.
  if (!blockinst && !touching<obj_player>()) bar_the_way();
}

void obj_factorygate::bar_the_way() {
  blockinst = make<obj_solid>(x, y);
  blockinst->sprite = sprite;
  blockinst->scale_x = scale_x;
  blockinst->scale_y = scale_y;
}
