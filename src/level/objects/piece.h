#pragma once
// What the pieces of a level have in common, whatever their family.

#include "engine/world.h"

// A stretched piece shows its picture as often as its scale says, where another would show it distorted.
void draw_repeated(const Instance& piece, double x, double y);

// One that does so where it is, and is animated.
struct Strip : Instance {
  KIND(Strip, Instance)
  Strip() { frame_speed = 0.35; }
  void draw() override { draw_repeated(*this, x, y); }
};
