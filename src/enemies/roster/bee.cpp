/*
 * Defines the kind of obj_bee and adds no behaviour.
 */
#include "enemies/roster/bee.h"

DEFINE_KIND(obj_bee)
