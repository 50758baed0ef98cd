#pragma once

#include "engine/room.h"

// The space that a thing takes. A text that describes a room places things by cells, so it needs their size.
struct Shape {
  Box box;              // relative to the thing's origin
  bool hovers = false;  // in its cell; else it stands on the cell's floor
  bool mirrored = false;
};
Shape shape_of(const Kind& kind);
Shape shape_of(Sprite decoration);
