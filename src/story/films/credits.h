#pragma once

#include <array>
#include <functional>
#include <string>
#include <vector>

#include "engine/world.h"
#include "input/keys.h"

// The lines of credits.txt rise through the screen in two columns, left and right of the pictures. The scroller ends
// after the last line, or fades out once select is pressed.
struct obj_credits : Instance, Keys {
  KIND(obj_credits, Instance)
  enum Column { left, right };
  std::array<std::vector<std::string>, 2> credits_arr;  // the lines of each column
  double scroll_y = 640;  // the height of the first row on the screen, from the top of the film's picture
  std::function<void()> skipped;  // called when select is pressed

  void create() override;
  void step() override;
  void draw_screen() override;

 private:
  std::size_t len = 0;       // rows of the longer column
  std::size_t init_pos = 0;  // index of the first row on the screen
  bool finish = false;       // select was pressed, and the credits fade out

  void sort_into_columns();
  void draw_column(Column column) const;
};
