#pragma once

#include "engine/world.h"

// Hard mode, which the console turns on: a ghost haunts every room and drops enemies, more often the higher the heat
// meter stands. Kills raise the meter, and hits lower it.
struct obj_hardmode : Instance {
  KIND(obj_hardmode, Instance)
  obj_hardmode() { persistent = true; }
  void step() override;
  void room_start() override;
  void draw() override {}
  void draw_screen() override;
};

void cool_by_one_level();  // lowers the heat meter after a hit
