/*
 * Keeps the shield's picture on its player, and removes it once he is gone or has no shield left.
 */
#include "level/cycle/finds/pizzashield.h"

#include "sprites.h"

DEFINE_KIND(obj_pizzashield)

obj_pizzashield::obj_pizzashield() {
  sprite = spr_pizzashield;
  frame_speed = 0.35;
  depth = -8;
}

void obj_pizzashield::end_step() {
  if (!playerid || !playerid->pizzashield) return remove(*this);
  x = playerid->x;
  y = playerid->y;
  scale_x = playerid->xscale;
  visible = playerid->visible;
}
