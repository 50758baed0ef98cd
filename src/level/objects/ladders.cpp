/*
 * Defines the kinds of what a player climbs or hangs from.
 */
#include "level/objects/ladders.h"

DEFINE_KIND(obj_ladder)
DEFINE_KIND(obj_stairs)
DEFINE_KIND(obj_hookup)
