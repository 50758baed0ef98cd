#pragma once

#include <vector>

#include "engine/world.h"

struct obj_followcharacter;

struct PlayerGlobals {
  int combotimepause = 0;  // frames in which the combo does not drain

  int hp = 2;  // the player's health in a delivery of pizzas

  // What the player carries
  int bullet = 0;          // shots left
  bool cowboyhat = false;  // wears one
  std::vector<Ref<obj_followcharacter>> followerlist;  // in their order behind the player

  Sprite palettetexture;  // the pattern on the player's clothes
  bool levelreset = false;  // a restart is under way
  int switchbuffer = 0;     // frames until a character switch works again

  // Hard mode, and its heat meter (hardmode.h)
  bool hardmode = false;
  int heatmeter_threshold = 0;        // the meter's level
  int heatmeter_threshold_count = 2;  // kills for a level
  int heatmeter_threshold_max = 3;    // the highest level
};
