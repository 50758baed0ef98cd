#pragma once

#include "engine/room.h"

// What is put there: the box around its origin, and whether it stands on the floor of its cell or hovers in it.
struct Shape {
  Box box;
  bool hovers = false;
  bool left = false;  // mirrored
};
Shape shape_of(const Kind& kind);
Shape shape_of(Sprite decoration);
