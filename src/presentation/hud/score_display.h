#pragma once
// What the upper left corner of the screen shows. These are fields of the camera, which lives on from room to room.

#include <vector>

// The score. watchers/score.cpp moves and draws it. The camera's `alpha` is the opacity of its pizza and its number.
struct ScoreDisplay {
  double hud_posY = 0;           // pixels by which it is moved: up to -300 while the player is in its corner
  double collect_shake = 0;      // pixels by which it trembles at most; grows with each icon that lands
  double rank_scale = 1;         // a new rank is large at first
  int lastcollect = -1;          // the number that shows
  std::vector<int> color_array;  // the colour of each of its digits
};

// The player's health. Only the older HUD shows it: watchers/older_hud_corner.cpp.
struct HealthDisplay {
  int healthold = 8;            // the health that was seen last
  int healthshaketime = 0;      // frames for which the display still trembles; play sets it for other gains, too
  double healthshake = 0;       // pixels to the side in this frame
  bool playerhealthup = false;  // the last change was a gain

  void watch_health();
};
