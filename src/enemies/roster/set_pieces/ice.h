#pragma once

#include "engine/world.h"

// Ice on which players slide. It appears in the floor late in the fight of the boxes (presents.h).
struct obj_iceblockminiboss : Instance {
  KIND(obj_iceblockminiboss, Instance)
  void create() override;
  void step() override;
};
