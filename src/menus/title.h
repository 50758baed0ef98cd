#pragma once

#include "engine/world.h"

// The title and its three save files.
// STAND-IN: the dark living room with its three televisions
struct obj_mainmenu : Instance {
  KIND(obj_mainmenu, Instance)
  int currentselect = 0;
  bool chosen = false;
  void step() override;
  void draw_screen() override;
};
struct obj_mainmenuselect : Instance {
  KIND(obj_mainmenuselect, Instance)
};
