#pragma once

#include "level/objects/solids.h"
#include "states.h"

// Burns, spreads fire, and can be pushed.
struct obj_haystack : obj_solid {
  KIND(obj_haystack, obj_solid)
  int state = states::normal;  // transitioncutscene: slides to `x_to`
  double x_to = 0, dir = 1;
};
