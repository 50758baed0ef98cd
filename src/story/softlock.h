#pragma once

#include "engine/world.h"

// Pretends that the game crashes: a picture comes up, then static over it, and the game restarts. It happens to a ghost
// who has left the rooms that could give him his body back, and so can never finish the level.
struct obj_softlockcrash : Instance {
  KIND(obj_softlockcrash, Instance)
  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

  int age = 0;            // in frames
  double snow_alpha = 0;  // opacity of the static over the picture
};
