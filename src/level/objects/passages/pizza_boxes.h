#pragma once

#include "level/objects/passages/passage.h"

// A pizza box that leads to another room. The player crawls down into a box in the floor, and jumps up into one in the
// ceiling.
struct obj_boxofpizza : Passage {
  KIND(obj_boxofpizza, Passage)
  obj_boxofpizza();
  void room_start() override;
  void step() override;

 protected:
  Box reach() const override;

 private:
  bool lies_in_floor() const { return scale_y > 0; }
  void take_in(obj_player& player);
};
