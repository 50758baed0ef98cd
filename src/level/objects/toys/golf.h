#pragma once

#include "enemies/framework/baddie.h"
#include "frame/solids.h"

struct obj_pizzaball : obj_baddie {
  KIND(obj_pizzaball, obj_baddie)
  double slopespeed = 0;
  bool shootup = false;  // the stroke sends it up
  obj_pizzaball() { draws_itself = true; }
  void draw() override { draw_self(); }
  double lowered() const override { return 0; }
};

// An older ball, which presses timer buttons and takes teleporters.
// STAND-IN: it does not roll
struct obj_pizzaballOLD : Thing {
  KIND(obj_pizzaballOLD, Thing)
};

// Strokes of this hole
struct obj_pizzaball_golfhit : Instance {
  KIND(obj_pizzaball_golfhit, Instance)
};

// Opens when the ball is holed.
struct obj_pizzaballblock : obj_solid {
  KIND(obj_pizzaballblock, obj_solid)
};
