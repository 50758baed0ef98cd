#pragma once
// Things in rooms that are only there to be looked at.

#include "engine/room.h"

// Comes and goes over the whole room while monsters hunt.
struct obj_kidspartybg : Instance {
  KIND(obj_kidspartybg, Instance)
  bool fades = true;
  double drift = 0;
  void create() override;
  void step() override;
  void draw() override;
};

// Water in a row, as many cells as it is stretched.
struct obj_hubwater : Instance {
  KIND(obj_hubwater, Instance)
  void create() override;
  void draw() override;
};

// Its light flickers in pizza time.
struct obj_lampost : Instance {
  KIND(obj_lampost, Instance)
  void create() override;
  void step() override;
};
