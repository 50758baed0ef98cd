/*
 * Defines the kinds of ten toys and gives the rubble its sprite and depth; it holds no other
 * behaviour.
 */
#include "level/objects/toys/gimmicks.h"

#include "sprites.h"

DEFINE_KIND(obj_toppinwarrior)
DEFINE_KIND(obj_toppinwarriorattack)
DEFINE_KIND(obj_trapghost)
DEFINE_KIND(obj_crosspriest_cross)
DEFINE_KIND(obj_deliverytimer)
DEFINE_KIND(obj_rubble)
DEFINE_KIND(obj_beatbox)
DEFINE_KIND(obj_deliverypizzabox)
DEFINE_KIND(obj_gnomecustomer)
DEFINE_KIND(obj_weaponmachine)

obj_rubble::obj_rubble() {
  sprite = spr_rubble;
  depth = 102;
}
