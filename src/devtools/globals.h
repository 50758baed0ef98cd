#pragma once

#include <string>

struct DevGlobals {
  std::string current_level;  // open in the level editor
  bool throwarc = true;
  bool hidetiles = false;
  int gateswitch = 0, gateswitchmax = 0;
};
