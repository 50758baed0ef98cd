/*
 * An invisible marker: it has a sprite but no behaviour.
 */
#include "level/objects/movers/minecart_rail.h"

#include "sprites.h"

DEFINE_KIND(obj_minecart_rail)

obj_minecart_rail::obj_minecart_rail() {
  sprite = spr_minecart_rail;
  visible = false;
}
