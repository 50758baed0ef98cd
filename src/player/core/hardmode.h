#pragma once

#include "engine/world.h"

// Hard mode: kills raise a heat meter, hits lower it, and a ghost haunts every room. The console turns it on.
struct obj_hardmode : Instance {
  KIND(obj_hardmode, Instance)
  obj_hardmode() { persistent = true; }
  void step() override;
  void room_start() override;
  void draw() override {}
  void draw_screen() override;
};

void cool_by_one_level();  // what a hit does to the heat in hard mode
