#pragma once

#include <array>

#include "input/touch.h"

// Lets the player drag the touch controls to other places. It closes when he has dragged none for a while.
struct obj_toucheditor : Instance {
  KIND(obj_toucheditor, Instance)
  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  Ref<obj_touch> touch;
  std::array<const TouchPiece*, 4> dragged{};  // the control that each finger holds
  double vuskreset = 50;  // the countdown until it closes: ten times the digit on the screen, from 5 to 1

  void follow_fingers();
  void drag(std::size_t finger);
  void count_down();
};
