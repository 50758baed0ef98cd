#pragma once
// Small icons beside a menu's entries. Only that of the chosen entry is visible, and it trembles.

#include <vector>

#include "engine/sprite.h"

struct pause_icon {
  Sprite sprite;
  int frame = 0;
  double offset_x = 0, offset_y = 0;

  // Changed in every frame: the icon of the chosen entry fades in and trembles.
  double alpha = 0;
  int shake_x = 0, shake_y = 0;
};

struct PauseIcons {
  std::vector<pause_icon> pause_icons;

  void scr_pauseicon_add(Sprite sprite, int frame, double offset_x = 0, double offset_y = 0);
  void scr_pauseicons_update(int index);  // of the chosen entry; -1: none, so that all icons fade out
  void scr_pauseicon_draw(int index, double x, double y) const;
};
