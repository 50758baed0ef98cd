#pragma once

#include "engine/world.h"

// Pretends that the game crashes: a picture comes up, then the snow of a dead television, and the game restarts.
// Meant for a ghost who has left the rooms that could give him his body back, and so can never finish the level.
struct obj_softlockcrash : Instance {
  KIND(obj_softlockcrash, Instance)
  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  int age = 0;  // in frames
};
