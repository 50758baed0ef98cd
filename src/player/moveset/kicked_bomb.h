#pragma once

#include "enemies/framework/baddie.h"

// A kicked bomb. It slides on through blocks, and explodes at a wall or an enemy. Set `scale_x` to its direction.
struct obj_playerbomb : Thing {
  KIND(obj_playerbomb, Thing)
  TOUCHES(obj_baddie)
  double movespeed = 15;
  void create() override;
  void step() override;
  void touch(obj_baddie& enemy);
  void destroyed() override;
};
