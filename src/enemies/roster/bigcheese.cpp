/*
 * Defines the kind of obj_bigcheese, which adds no behaviour to obj_baddie.
 */
#include "enemies/roster/bigcheese.h"

DEFINE_KIND(obj_bigcheese)
