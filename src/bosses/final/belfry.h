#pragma once
// The tower's roof, which lives through the fight: its clock counts the lives, and its bells feel who lands.

#include "engine/world.h"

// The clock shows both bars: the boss's lives by its thick hand, the chef's by the thin one. At twelve none is left.
struct obj_towerclock : Instance {
  KIND(obj_towerclock, Instance)
  obj_towerclock();
  void step() override;
  void draw() override;

 private:
  double boss_ = 0, player_ = 0;  // the hours that they show
};

struct obj_towerbell : Instance {
  KIND(obj_towerbell, Instance)
  obj_towerbell();
  void step() override;
  void draw() override;

 private:
  double swing_ = 0, speed_ = 0, clapper_ = 0;
  int falling_ = 0;
};

struct obj_towerflags : Instance {
  KIND(obj_towerflags, Instance)
  obj_towerflags();
};
