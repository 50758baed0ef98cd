#pragma once

#include "engine/world.h"

// A white flash over the room. As long as it lasts, an animation of the player's holds its last picture.
struct obj_zadivadaz_whitefade : Instance {
  KIND(obj_zadivadaz_whitefade, Instance)
  double whitefade = 1.5, deccel = 0.1;
  obj_zadivadaz_whitefade() { depth = -200; }
  void step() override;
  void draw() override;
};
