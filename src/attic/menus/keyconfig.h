#pragma once

#include <array>

#include "engine/world.h"
#include "input/keys.h"

// The menu of the older keys. Nothing opens it.
struct obj_keyconfigOLD : Instance, Keys {
  KIND(obj_keyconfigOLD, Instance)
  int player = 0;
  int key_select = -1;     // -1: back
  bool selecting = false;  // waits for a key
  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  static constexpr int rows = 10;
  std::array<int, rows> first_keys_{};  // the first player's
  int& key_in(int row);                 // of the player who is shown
};
