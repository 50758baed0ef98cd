#pragma once

#include "engine/room.h"

// The space that a thing of a room text takes.
struct Shape {
  Box box;              // relative to the thing's origin
  bool hovers = false;  // in its cell; else it stands on the cell's floor
  bool left = false;    // mirrored
};
Shape shape_of(const Kind& kind);
Shape shape_of(Sprite decoration);
