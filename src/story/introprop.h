#pragma once

#include "frame/thing.h"

// A picture in a film: it drifts by its speeds, through everything.
struct obj_introprop : Thing {
  KIND(obj_introprop, Thing)
  void step() override { x += hsp, y += vsp; }
  void draw() override;
};
obj_introprop& make_introprop(Sprite sprite, double x, double y, double depth);
