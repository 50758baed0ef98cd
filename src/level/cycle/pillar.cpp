/*
 * Defines two kinds, and sets up the pillar as a visible, slowly animated solid.
 */
#include "level/cycle/pillar.h"

#include "sprites.h"

DEFINE_KIND(obj_hungrypillar)
DEFINE_KIND(obj_itspizzatime)

obj_hungrypillar::obj_hungrypillar() {
  sprite = spr_hungrypillar;
  frame_speed = 0.2;
  depth = 4;
  visible = true;
}
