#pragma once

#include <array>

#include "input/touch.h"

// The player drags the touch controls about. When he has touched none for a while, that was it.
struct obj_toucheditor : Instance {
  KIND(obj_toucheditor, Instance)
  double vuskreset = 50;  // counts down to the end while no finger does anything

  void create() override;
  void step() override;
  void clean_up() override;
  void draw_screen() override;

 private:
  Ref<obj_touch> touch_;
  std::array<const TouchPiece*, 4> dragged_{};  // by each finger
};
