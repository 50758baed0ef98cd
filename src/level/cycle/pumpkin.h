#pragma once

#include "engine/world.h"

struct obj_pumpkin : Instance {
  KIND(obj_pumpkin, Instance)
  double soundradius = 400;  // within it the music gives way
};

// What a found one leaves in the air
struct obj_pumpkineffect : Instance {
  KIND(obj_pumpkineffect, Instance)
};
