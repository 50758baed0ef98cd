#pragma once

#include "frame/thing.h"

struct obj_player;
struct obj_ventilator;

// The sausage steed without a player. A grab dash mounts it.
struct obj_weeniemount : Thing {
  KIND(obj_weeniemount, Thing)
  static void add_touches(Kind& kind);
  int buffer = 0;  // frames until it can be mounted

  obj_weeniemount();
  void step() override;
  void touch(obj_player& player);
  void touch(obj_ventilator&);  // the fan lifts the steed
  bool keeps_blocks_away() const override { return true; }
};
