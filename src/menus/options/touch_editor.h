#pragma once

#include <array>

#include "input/touch.h"

// Lets the player drag the touch controls to other places. It ends when he has dragged none for a while.
struct obj_toucheditor : Instance {
  KIND(obj_toucheditor, Instance)
  double vuskreset = 50;  // counts down while nothing is dragged; the editor ends at 1

  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  Ref<obj_touch> touch_;
  std::array<const TouchPiece*, 4> dragged_{};  // the control under each finger
};
