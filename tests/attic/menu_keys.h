#pragma once
// Keys in the menus of earlier editions

#include "tests/stage.h"

// Taps a key, and waits until the menu takes the next one.
inline void press(Stage& s, Key key) { s.tap(key).run(12); }

// Moves a menu's selection up or down to a row. `selected` is the menu's own field.
inline void go_to_row(Stage& s, const int& selected, int row) {
  for (int presses = 0; presses < 20 && selected != row; ++presses) press(s, selected < row ? Key::down : Key::up);
  EXPECT_EQ(selected, row);
}
