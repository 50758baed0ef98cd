/*
 * Defines the kinds of the ice block and its slope.
 */
#include "level/objects/blocks.h"

DEFINE_KIND(obj_iceblock)
DEFINE_KIND(obj_iceblockslope)
