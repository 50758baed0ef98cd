#pragma once

#include "frame/solids.h"

// Moves a thing that appears in a wall out of it, towards the middle of the room.
inline void move_out_of_wall(Instance& thing) {
  const int inwards = thing.x < room_width() / 2 ? 1 : -1;
  for (int i = 0; i < room_width() && thing.touching<obj_solid>(); ++i) thing.x += inwards;
}
