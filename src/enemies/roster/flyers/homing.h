#pragma once

#include "engine/world.h"
#include "frame/utilities.h"

// Moves the flyer straight towards a place, through walls, and never past it.
inline void fly_towards(Instance& flyer, double to_x, double to_y, double speed) {
  if (speed <= 0) return;
  const double share = speed / std::max(distance_between_points(flyer.x, flyer.y, to_x, to_y), speed);
  flyer.x += (to_x - flyer.x) * share;
  flyer.y += (to_y - flyer.y) * share;
}

// Moves the flyer towards where it began. Returns true once it is there.
inline bool fly_home(Instance& flyer, double speed) {
  fly_towards(flyer, flyer.start_x, flyer.start_y, speed);
  constexpr double near = 10;  // pixels
  if (std::abs(flyer.x - flyer.start_x) >= near || std::abs(flyer.y - flyer.start_y) >= near) return false;
  flyer.x = flyer.start_x;
  flyer.y = flyer.start_y;
  return true;
}
