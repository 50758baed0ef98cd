#pragma once

#include "level/objects/solids.h"

// Open while the level's gate timer runs.
struct obj_timedgate : obj_solid {
  KIND(obj_timedgate, obj_solid)
};
