#pragma once

#include <string>

// What is remembered from one try of a boss fight to the next
struct BossGlobals {
  bool bossintro = false;        // the player has seen the versus cards: the next try begins without them
  std::string lastfight;         // the save and the fight that was begun last, like "1b_noise"
  bool boss_invincible = false;  // the player loses no pips to a boss. The console's "bossinv" switches this
};
