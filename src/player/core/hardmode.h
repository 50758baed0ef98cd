#pragma once

#include "engine/world.h"

// In hard mode, lets a ghost into every room.
struct obj_hardmode : Instance {
  KIND(obj_hardmode, Instance)
};
