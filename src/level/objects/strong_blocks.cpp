/*
 * Holds the kind definitions of four blocks, and no behaviour.
 */
#include "level/objects/blocks.h"

DEFINE_KIND(obj_metalblock)
DEFINE_KIND(obj_secretmetalblock)
DEFINE_KIND(obj_onewaybigblock)
DEFINE_KIND(obj_tntblock)
