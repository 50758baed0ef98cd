#pragma once

#include <string>
#include <vector>

// The fight of the five boxes: see roster/set_pieces/presents.h
struct EnemyGlobals {
  bool miniboss = false;             // the fight is on, and its clock runs
  int boxhp = 0;                     // hits that the prankster still takes
  std::vector<std::string> boxlist;  // the boxes' names, in the order of the figures in them
};
