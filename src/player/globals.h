#pragma once

#include <array>
#include <vector>

#include "engine/world.h"

struct obj_followcharacter;

struct PlayerGlobals {
  // Combo and heat: 60 is full
  int combo = 0, previouscombo = 0, savedcombo = 0, highest_combo = 0;
  double combotime = 0, heattime = 0;
  int combotimepause = 0;  // frames in which the combo does not drain
  int comboscore = 0;
  double style = 0;
  int stylethreshold = 0;

  double playerhealth = 100;
  int hp = 2;
  bool kungfu = false;
  int attackstyle = 0;
  bool pummeltest = true;

  // What the player carries
  bool pistol = false;
  int bullet = 0, fuel = 3;
  bool noisejetpack = false;
  bool duva = false;
  bool cowboyhat = false;
  std::array<bool, 3> hasfarmer{};
  std::vector<Ref<obj_followcharacter>> followerlist;  // in line, the first behind the player

  // Hits of this run, all and for each character
  int player_damage = 0, vavazuz_damage = 0, vavevar_damage = 0;

  Sprite palettetexture;  // the pattern on the player's clothes
  bool coop = false;
  bool levelreset = false;  // a restart is under way
  int switchbuffer = 0;     // frames until a character switch works again

  bool hardmode = false;
  int heatmeter_count = 0, heatmeter_threshold = 0;
  int heatmeter_threshold_count = 2, heatmeter_threshold_max = 3;
};
