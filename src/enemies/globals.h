#pragma once

#include <string>
#include <vector>

struct EnemyGlobals {
  bool baddierage = false;

  int monsterlives = 3;
  bool chase = false;  // the false chef may be let out

  // The fight of the five boxes
  bool miniboss = false;
  int boxhp = 0;
  std::vector<std::string> boxlist;
};
