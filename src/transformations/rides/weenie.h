#pragma once

#include "frame/thing.h"

struct obj_player;

// A steed that a grab dash mounts.
struct obj_weeniemount : Thing {
  KIND(obj_weeniemount, Thing)
  TOUCHES(obj_player)
  int buffer = 0;  // frames until it can be mounted

  obj_weeniemount();
  void step() override;
  void touch(obj_player& player);
  void draw() override;
};
