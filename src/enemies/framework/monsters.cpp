/*
 * Defines the kinds around the hunting monsters. Three constructors only choose a sprite, and the
 * one for the monsters' wall also hides it.
 */
#include "enemies/framework/monsters.h"

#include "sprites.h"

DEFINE_KIND(obj_monstertrackingrooms)
DEFINE_KIND(obj_pepanimatronicfollow)
DEFINE_KIND(obj_monster)
DEFINE_KIND(obj_monstersolid)
DEFINE_KIND(obj_monstergate)
DEFINE_KIND(obj_soundtrap)

obj_monstergate::obj_monstergate() { sprite = spr_monstergate; }
obj_soundtrap::obj_soundtrap() { sprite = spr_soundtrap; }

obj_monstersolid::obj_monstersolid() {
  sprite = spr_monstersolid;
  visible = false;
}
