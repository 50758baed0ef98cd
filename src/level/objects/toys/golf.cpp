/*
 * Defines the kinds of the golf ball, its board and blocks.
 */
#include "level/objects/toys/golf.h"

DEFINE_KIND(obj_pizzaball)
DEFINE_KIND(obj_pizzaball_golfhit)
DEFINE_KIND(obj_pizzaballOLD)
DEFINE_KIND(obj_pizzaballblock)
