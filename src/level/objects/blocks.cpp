/*
 * Defines the kinds of the block types that blocks.h declares, one line for each type.
 */
#include "level/objects/blocks.h"

// A type added there with KIND needs its line here too.
DEFINE_KIND(obj_destructibles)
DEFINE_KIND(obj_deadjohnparent)
DEFINE_KIND(obj_secretblock)
DEFINE_KIND(obj_secretbigblock)
DEFINE_KIND(obj_onewaybigblock)
DEFINE_KIND(obj_metalblock)
DEFINE_KIND(obj_secretmetalblock)
DEFINE_KIND(obj_ratblock)
DEFINE_KIND(obj_iceblock)
DEFINE_KIND(obj_iceblockslope)

// STAND-IN: nothing breaks yet
void scr_collide_destructibles() {}
void obj_ratblock::scr_ratblock_destroy() {}
