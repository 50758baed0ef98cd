#pragma once

#include "engine/world.h"

// Pressing up on one of these puts a player into `states::ladder`.
struct obj_ladder : Instance {
  KIND(obj_ladder, Instance)
};
struct obj_stairs : Instance {
  KIND(obj_stairs, Instance)
};
// Rises with who hangs from it.
struct obj_hookup : obj_ladder {
  KIND(obj_hookup, obj_ladder)
};
