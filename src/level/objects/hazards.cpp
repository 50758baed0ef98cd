#include "level/objects/hazards.h"

DEFINE_KIND(obj_spike)
