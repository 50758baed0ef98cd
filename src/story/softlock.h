#pragma once

#include "engine/world.h"

// A ghost who has left the rooms that could give him his body back can never finish the level. This frightens the
// player and restarts the game.
struct obj_softlockcrash : Instance {
  KIND(obj_softlockcrash, Instance)
  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

  int age = 0;            // in frames
  double snow_alpha = 0;  // opacity of the static over the picture
};
