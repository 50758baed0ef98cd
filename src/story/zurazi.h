#pragma once

#include "engine/world.h"

// Stands in the hub where the slime was that he had been.
struct obj_zurazi : Instance {
  KIND(obj_zurazi, Instance)
};
