#pragma once

#include <array>

#include "engine/world.h"
#include "input/keys.h"
#include "input/second_player.h"

// An older menu for the keys of two players. No other menu leads here, but a room may place it.
struct obj_keyconfigOLD : Instance, Keys {
  KIND(obj_keyconfigOLD, Instance)
  static constexpr int back = -1;  // the row above the keys
  int key_select = back;           // the selected row
  bool selecting = false;          // waits for the new key of the selected row
  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  static constexpr int rows = std::size(second_keys) - 1;  // the chainsaw's key has none
  std::array<int, rows> first_keys{};  // those of the first player. The second player's are in `global`
  bool shows_second = false;           // shows the keys of the second player
  int& key_in(int row);                // the shown player's key in that row
  void take_pressed_key();
  void move_selection();
  void save_and_close();
  void draw_row(int row);
};
