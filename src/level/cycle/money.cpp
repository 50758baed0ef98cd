/*
 * Defines the kinds of the hub's money objects, and shapes the unseen place for sale like a boss
 * door.
 */
#include "level/cycle/money.h"

#include "sprites.h"

DEFINE_KIND(obj_pigtotal)
DEFINE_KIND(obj_radav_forsale)
DEFINE_KIND(obj_radav)
DEFINE_KIND(obj_mrsticknotification)

obj_radav_forsale::obj_radav_forsale() : gate_sprite(spr_bossdoor1), bgsprite(spr_gatebg_default) {
  mask = spr_bossdoor1;
  visible = false;
}
