/*
 * Holds the one definition of each kind that the header declares.
 */
#include "level/cycle/collectibles.h"

DEFINE_KIND(obj_collect)
DEFINE_KIND(obj_key)
DEFINE_KIND(obj_bigcollect)
DEFINE_KIND(obj_pizzaloss)
DEFINE_KIND(obj_flushcount)
DEFINE_KIND(obj_pizzaball_rank)
DEFINE_KIND(obj_pizzashield)
