#pragma once

#include "engine/world.h"

// The manual of the older title screen, a page at a time.
struct obj_manual : Instance {
  KIND(obj_manual, Instance)
  int page = 0;
  void create() override { depth = -500; }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
