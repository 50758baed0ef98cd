#pragma once

#include "engine/world.h"
#include "input/keys.h"

// The menu of the older keys. Nothing opens it.
struct obj_keyconfigOLD : Instance, Keys {
  KIND(obj_keyconfigOLD, Instance)
  int player = 0;
  int key_select = -1;     // -1: back
  bool selecting = false;  // waits for a key
  void step() override;
  void draw_screen() override;
};
