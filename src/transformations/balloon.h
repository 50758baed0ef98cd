#pragma once

#include "engine/world.h"

// The popped balloon as it whizzes off.
struct obj_balloongrabbableeffect : Instance {
  KIND(obj_balloongrabbableeffect, Instance)
};
