/*
 * Sets up raid walls by whether global.panic holds when the room starts, and breaks the others at
 * the touch of explosions.
 */
#include "level/objects/blocks/raid.h"

#include "global.h"
#include "level/objects/blocks/cutoffs.h"
#include "sprites.h"

DEFINE_KIND(obj_solid_goblinraid)
DEFINE_KIND(RaidPiece)
DEFINE_KIND(obj_destructible_goblinraid)
DEFINE_KIND(obj_explosive_goblinraid)

void obj_solid_goblinraid::room_start() {
  if (!global.panic) return;
  // Has to come before the removal, because the cells to clear are taken from the block's own box.
  open_wall(*this, ground_layers);
  remove(*this);
}
void RaidPiece::room_start() {
  if (escape && !global.panic) x = y = -300;  // outside the room
}

obj_destructible_goblinraid::obj_destructible_goblinraid() { sprite = spr_destructible_goblinraid; }
obj_explosive_goblinraid::obj_explosive_goblinraid() { sprite = spr_explosive_goblinraid; }
void obj_explosive_goblinraid::touch(Instance& by) {
  // Ignores obj_canonexplosion, the very blast that destroyed() makes, so explosive pieces side by
  // side don't set each other off.
  if (by.is<obj_bombexplosion>()) destroy(*this);
}
void obj_explosive_goblinraid::destroyed() { make<obj_canonexplosion>(x, y); }
