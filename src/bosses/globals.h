#pragma once

#include <string>

struct BossGlobals {
  bool bossintro = false;        // the versus cards were shown: the next try skips them
  std::string lastfight;         // names the save and the fight entered last: a new pair shows its cards again
  bool boss_invincible = false;  // set by the console. It protects the player, who then loses no pips to a boss
};
