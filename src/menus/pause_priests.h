#pragma once
// Toppings that float up beside the pause menu. The names of their pictures call them priests.

#include <vector>

#include "engine/sprite.h"

struct pause_priest {
  double x = 0, y = 0;
  double speed = 0;  // upwards, pixels a frame
  Sprite sprite;
  double scale_x = 1;  // -1: mirrored
  double frame = 0;
  double alpha = 0;  // may exceed 1, which looks like 1
};

struct PausePriests {
  std::vector<pause_priest> priest_list;

  void pause_spawn_priests();   // adds one, unless there are enough
  void pause_update_priests();  // moves them up; they leave when the pause ends
  void pause_draw_priests() const;
};
