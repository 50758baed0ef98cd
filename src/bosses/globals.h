#pragma once

#include <string>

struct BossGlobals {
  bool bossintro = false;       // the versus cards were shown: the next try skips them
  std::string lastfight;        // the fight entered last, and its save slot
  bool boss_invincible = false;  // set by the console: the player loses no pips
};
