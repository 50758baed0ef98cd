#pragma once

#include "engine/world.h"

// Tells how something is done to who stands before it.
struct obj_tutorialbook : Instance {
  KIND(obj_tutorialbook, Instance)
};
