#pragma once

#include <string>

struct BossGlobals {
  bool bossintro = false;       // was shown
  std::string lastfight;        // whose door was entered last
  bool bossplayerhurt = false;  // in this fight
  int playerhit = 0;
  int hats = 0, extrahats = 0;
  bool boss_invincible = false;  // the console's: a hurt costs nothing
};
