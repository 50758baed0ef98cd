#pragma once

#include "engine/world.h"

// The corpse that a player surfs on.
struct obj_gravecorpse : Instance {
  KIND(obj_gravecorpse, Instance)
  obj_gravecorpse() { persistent = true; }
};
