#pragma once

#include "engine/world.h"

// The card with a level's name.
struct obj_titlecard : Instance {
  KIND(obj_titlecard, Instance)
};
