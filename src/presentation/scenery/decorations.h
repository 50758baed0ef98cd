#pragma once
// Things in rooms that are only there to be looked at.

#include "engine/room.h"

// A backdrop over the whole room, which fades in and out while monsters hunt the player.
struct obj_kidspartybg : Instance {
  KIND(obj_kidspartybg, Instance)
  bool fading_out = true;
  double drift = 0;  // pixels that it has moved by itself
  void create() override;
  void step() override;
  void draw() override;
};

// A row of water. It is as many cells wide as `scale_x` says.
struct obj_hubwater : Instance {
  KIND(obj_hubwater, Instance)
  void create() override;
  void draw() override;
};

// A street lamp. Its light flickers in pizza time.
struct obj_lampost : Instance {
  KIND(obj_lampost, Instance)
  void create() override;
  void step() override;
};
