#pragma once
// Moving scenery of the tower's roof: a clock that runs, bells, and flags.

#include "engine/world.h"

// The tower's clock. A minute passes every second.
struct obj_towerclock : Instance {
  KIND(obj_towerclock, Instance)
  obj_towerclock();
  void step() override;
  void draw() override;

 private:
  double minutes = 610;  // since twelve
};

// A bell. It swings when somebody lands on the roof, and during the finale.
struct obj_towerbell : Instance {
  KIND(obj_towerbell, Instance)
  obj_towerbell();
  void step() override;
  void draw() override;

 private:
  double swing = 0, clapper = 0;  // degrees that the bell and its clapper hang to one side
  double speed = 0;               // degrees a frame
  int falling_last_frame = 0;     // how many players and enemies were in a fall
  bool somebody_lands();
};

struct obj_towerflags : Instance {
  KIND(obj_towerflags, Instance)
  obj_towerflags();
};
