#pragma once

#include "engine/world.h"

// The sheet that falls off whoever is a ghost no more.
struct obj_ghostdrapes : Instance {
  KIND(obj_ghostdrapes, Instance)
};
