/*
 * Defines the kinds of the things that can be thrown.
 */
#include "level/objects/junk.h"

DEFINE_KIND(obj_junk)
DEFINE_KIND(obj_breakabletv)
