#pragma once

#include "engine/world.h"

// When a ghost has got out of the rooms that could give him his body back, he is lost: the game ends itself, with a
// fright.
struct obj_softlockcrash : Instance {
  KIND(obj_softlockcrash, Instance)
  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

  int age = 0;  // in frames
  double noise = 0;
};
