#pragma once

#include "tests/stage.h"

inline void press(Stage& s, Key key) { s.tap(key).run(12); }

// Moves a menu's selection up or down to a row. `selected` is the menu's own field.
inline void go_to_row(Stage& s, const int& selected, int row) {
  for (int presses = 0; presses < 20 && selected != row; ++presses) press(s, selected < row ? Key::down : Key::up);
  ASSERT_EQ(selected, row);
}
