#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/room.h"

struct EnemyGlobals {
  int enemykilled = 0;
  double baddiespeed = 1;
  bool baddiepowerup = false, baddierage = false;

  struct Tomb {
    Room room;
    double x = 0, y = 0;
  };
  std::vector<Tomb> baddietomb;  // where remains stuck to something

  int monsterspeed = 0;  // how angry the chasing monsters are, 0 to 2
  int monsterlives = 3, monsterlives_max = 3;
  bool chase = false;  // chasers may be let out

  // The fight of the five boxes
  bool miniboss = false;
  int boxhp = 0;
  std::vector<std::string> boxlist;
};
