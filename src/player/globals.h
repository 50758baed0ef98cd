#pragma once

#include <vector>

#include "engine/world.h"

struct obj_followcharacter;

struct PlayerGlobals {
  int combotimepause = 0;  // frames in which the combo does not drain

  int hp = 2;

  // What the player carries
  int bullet = 0;  // shots left
  bool cowboyhat = false;
  std::vector<Ref<obj_followcharacter>> followerlist;  // in their order behind the player

  Sprite palettetexture;  // the pattern on the player's clothes
  bool levelreset = false;  // a restart is under way
  int switchbuffer = 0;     // frames until a character switch works again

  bool hardmode = false;
  int heatmeter_threshold = 0;  // the heat meter's level
  int heatmeter_threshold_count = 2, heatmeter_threshold_max = 3;  // kills for a level, and the highest level
};
