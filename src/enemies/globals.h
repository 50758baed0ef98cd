#pragma once

#include <string>
#include <vector>

struct EnemyGlobals {
  // The monsters that hunt the player: see monsters/
  int monsterlives = 3;  // only shown, beside the map of the monsters: nothing lowers it
  bool chase = false;    // the false chef has been let out, see monsters/fake_player.h

  // The fight of the five boxes: see roster/set_pieces/presents.h
  bool miniboss = false;             // the fight is on, and its clock runs
  int boxhp = 0;                     // hits that the prankster still takes
  std::vector<std::string> boxlist;  // the boxes' names, in the order of the figures in them

  bool baddierage = false;  // a rule of earlier plans, never true in play: trembling copies surround the player
};
