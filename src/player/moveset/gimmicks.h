#pragma once

#include "enemies/framework/baddie.h"

// Kicked, it slides on through blocks, and goes off at a wall or an enemy. Whoever makes it gives it
// speed and facing.
struct obj_playerbomb : Thing {
  KIND(obj_playerbomb, Thing)
  TOUCHES(obj_baddie)
  double movespeed = 15;
  void create() override;
  void step() override;
  void touch(obj_baddie& enemy);
  void destroyed() override;
};
