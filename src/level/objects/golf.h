/*
 * Declares a ball that counts as an enemy, and a plain object for its strokes.
 */
#pragma once

#include "enemies/framework/baddie.h"

struct obj_pizzaball : obj_baddie {
  KIND(obj_pizzaball, obj_baddie)
  double slopespeed = 0;
};

// Strokes of this hole
struct obj_pizzaball_golfhit : Instance {
  KIND(obj_pizzaball_golfhit, Instance)
};
