#pragma once

#include <string>
#include <vector>

struct EnemyGlobals {
  bool baddierage = false;  // the player's style is high: the red copies of raging enemies are seen

  int monsterlives = 3;  // shown beside the map of the monsters. Nothing lowers it
  bool chase = false;    // the false chef is after the player: see fake_player.h

  // The fight of the five boxes: see presents.h
  bool miniboss = false;             // its clock runs
  int boxhp = 0;                     // hits that the prankster still takes
  std::vector<std::string> boxlist;  // the boxes' names, in the order of the figures in them
};
