#pragma once

#include "engine/world.h"

// The tower's money on the screen.
struct obj_pigtotal : Instance {
  KIND(obj_pigtotal, Instance)
};
