#pragma once

#include "engine/world.h"

// Stands in the hub where the slime was that he had been.
// STAND-IN: nothing is seen of him
struct obj_zurazi : Instance {
  KIND(obj_zurazi, Instance)
};
