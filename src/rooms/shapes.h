#pragma once
// The space that things and pictures take. A room's text (tools/room) places them by cells, and so needs their size.

#include "engine/room.h"

struct Shape {
  Box box;                // relative to the origin
  bool hovers = false;    // in the middle of its cell; else it stands on the cell's floor
  bool mirrored = false;  // looks to the left
};
Shape shape_of(const Kind& kind);
Shape shape_of(Sprite picture);
