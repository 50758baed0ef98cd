#pragma once

#include <string>
#include <vector>

struct EnemyGlobals {
  bool baddierage = false;  // the style is so high that copies of the player tremble around him. Never true in play

  int monsterlives = 3;  // shown beside the map of the monsters, above `monsterspeed`. Nothing lowers it
  bool chase = false;    // the false chef is after the player: see fake_player.h

  // The fight of the five boxes: see presents.h
  bool miniboss = false;             // the fight is on, and its clock runs
  int boxhp = 0;                     // hits that the prankster still takes
  std::vector<std::string> boxlist;  // the boxes' names, in the order of the figures in them
};
