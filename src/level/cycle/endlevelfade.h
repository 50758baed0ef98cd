#pragma once

#include "engine/world.h"

// Darkens the picture at the end of a level, on the way to the rank.
struct obj_endlevelfade : Instance {
  KIND(obj_endlevelfade, Instance)
};
