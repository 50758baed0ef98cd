#pragma once

#include <array>

#include "engine/world.h"
#include "input/keys.h"

// An older menu for the keys of two players. No other menu leads here, but a room may place it.
struct obj_keyconfigOLD : Instance, Keys {
  KIND(obj_keyconfigOLD, Instance)
  static constexpr int back = -1;  // the row above the keys
  int player = 0;                  // 0 or 1: whose keys are shown
  int key_select = back;           // selected row
  bool selecting = false;          // it waits for a key
  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  static constexpr int rows = 10;
  std::array<int, rows> first_keys_{};  // the first player's
  int& key_in(int row);                 // the key in a row of the shown player
  void draw_row(int row);
  void take_pressed_key();
  void move_selection();
  void save_and_close();
};
