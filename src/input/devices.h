#pragma once

#include <array>

#include "engine/world.h"

// Decides which device each player plays with.
struct obj_inputAssigner : Instance {
  KIND(obj_inputAssigner, Instance)
  std::array<int, 2> player_input_device{-2, -2};  // -2 none, -1 the keyboard, else a pad's slot
  void create() override { persistent = true; }
};
