#pragma once

#include "engine/world.h"

// Chooses a save slot.
// STAND-IN: the dark living room with its three televisions
struct obj_mainmenu : Instance {
  KIND(obj_mainmenu, Instance)
  int currentselect = 0;
  bool chosen = false;
  void step() override;
  void draw_screen() override;
};
