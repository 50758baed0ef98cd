#pragma once

#include "engine/room.h"

// A conveyor.
struct obj_railparent : Instance {
  KIND(obj_railparent, Instance)
  FIELDS(maxmovespeed)
  double maxmovespeed = 3;
  double movespeed = 3, dir = 1;  // what it adds to whoever stands on it
  void create() override { movespeed = maxmovespeed; }
};

// Rails to grind on: floor only for who grinds already.
struct obj_grindrail : Instance {
  KIND(obj_grindrail, Instance)
};
struct obj_grindrailslope : Instance {
  KIND(obj_grindrailslope, Instance)
};
