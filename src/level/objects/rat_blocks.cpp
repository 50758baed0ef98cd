#include "level/objects/blocks.h"

DEFINE_KIND(obj_ratblock)

void obj_ratblock::scr_ratblock_destroy() {}
