#pragma once

#include "engine/world.h"

// How an enemy throws: on which frame of the throw its projectile leaves, what it shows from then on, and
// in how many frames it may throw again. All zero for a kind that never does.
struct Throw {
  int frame = 0;
  Sprite sprite;
  int reset_timer = 0;
};
Throw throw_of(const Kind& kind);
