#include "level/objects/blocks.h"

DEFINE_KIND(obj_ratblock)
DEFINE_KIND(obj_rattumble)

void obj_ratblock::scr_ratblock_destroy() {}
