#pragma once

#include <string>

struct BossGlobals {
  bool bossintro = false;       // was shown
  std::string lastfight;        // whose door was entered last, and in which save
  bool boss_invincible = false;  // the console's: a hurt costs nothing
};
