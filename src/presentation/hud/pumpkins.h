#pragma once
// What the HUD shows of the hunt for pumpkins.

#include "engine/world.h"
#include "frame/marks.h"

// Shows how many pumpkins are left in this lap, and the rank for those of all laps.
struct obj_pumpkincounter : Instance, PartOfRun {
  KIND(obj_pumpkincounter, Instance)
  static constexpr int pumpkins_a_lap = 10;
  int counter = pumpkins_a_lap;  // pumpkins that are left
  int rank = 0;                  // 0 to 5; the end of the run saves it, so it counts with the HUD off, too
  double rankscale = 1;          // a new rank is large at first
  int taken() const { return pumpkins_a_lap - counter; }
  void create() override;
  void room_start() override;
  void step() override;
  void draw_screen() override;
};
// Shows only the rank for the pumpkins, at another place on the screen.
struct obj_pumpkinrank : Instance {
  KIND(obj_pumpkinrank, Instance)
  int rank = 0;
  void step() override;
  void draw_screen() override;
};
