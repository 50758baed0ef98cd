#pragma once

struct BossGlobals {
  bool bossintro = false;       // was shown
  bool bossplayerhurt = false;  // in this fight
  int playerhit = 0;
  int hats = 0, extrahats = 0;
  bool boss_invincible = false;  // the console's: a hurt costs nothing
};
