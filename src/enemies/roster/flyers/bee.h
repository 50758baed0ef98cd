#pragma once

#include "frame/thing.h"
#include "states.h"

// Only a toxic cloud harms it.
// STAND-IN: all that it does by itself
struct obj_bee : Thing {
  KIND(obj_bee, Thing)
  int state = states::normal;
  int hp = 1, inv_timer = 0;
  double hitX = 0, hitY = 0;
};
