#pragma once
// What is locked shakes at whoever presses up before it, and shows its lock over his hat, where an arrow would be.

#include "engine/world.h"

struct obj_player;

struct Rattle {
  int left = 0;  // frames
  void answer(const obj_player& player);
  void step() { left -= left > 0; }
  void draw(const Instance& locked, Point lock) const;  // from its origin
};
