#include "level/objects/rails.h"

DEFINE_KIND(obj_railparent)
DEFINE_KIND(obj_grindrail)
DEFINE_KIND(obj_grindrailslope)
