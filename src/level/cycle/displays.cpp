/*
 * Defines three hub displays, each with its own picture and all at depth 102.
 */
#include "level/cycle/displays.h"

#include "sprites.h"

DEFINE_KIND(obj_startgate_treasure)
DEFINE_KIND(obj_ranksign)
DEFINE_KIND(obj_grannypizzasign)

obj_startgate_treasure::obj_startgate_treasure() { sprite = spr_startgate_treasure, depth = 102; }
// Does not animate by itself.
obj_ranksign::obj_ranksign() { sprite = spr_ranksign, frame_speed = 0, depth = 102; }
obj_grannypizzasign::obj_grannypizzasign() { sprite = spr_grannypizzasign, depth = 102; }
