#pragma once

#include <vector>

#include "engine/world.h"

struct obj_followcharacter;

struct PlayerGlobals {
  int hp = 2;               // health in a delivery of pizzas
  int combotimepause = 0;   // frames for which the combo's clock stands still
  int switchbuffer = 0;     // frames until a character switch works again
  bool levelreset = false;  // the players are reset as the next room begins

  // What the player carries and wears, and who follows him
  int bullet = 0;  // shots left
  bool cowboyhat = false;
  Sprite palettetexture;  // the pattern on his clothes
  std::vector<Ref<obj_followcharacter>> followerlist;  // the nearest first

  // Hard mode, and its heat meter (player/core/hardmode.h)
  bool hardmode = false;
  int heatmeter_threshold = 0;                         // the meter's level
  static constexpr int heatmeter_threshold_count = 2;  // kills for a level
  static constexpr int heatmeter_threshold_max = 3;    // the highest level
};
