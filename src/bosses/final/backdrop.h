#pragma once
// The background of the round in which the player has a revolver: rainbow colours, and televisions that drift by.

#include "engine/world.h"

// Coloured bands over the sky, which change like a rainbow
struct obj_zerodizazboss_p2background : Instance {
  KIND(obj_zerodizazboss_p2background, Instance)
  obj_zerodizazboss_p2background() { depth = 101; }
  void draw() override;
};

// Sends a television every few seconds.
struct obj_zadivadazTVspawner : Instance {
  KIND(obj_zadivadazTVspawner, Instance)
  enum Alarms { next_television };
  obj_zadivadazTVspawner() { visible = false; }
  void create() override { alarms[next_television] = 1; }
  void alarm(int which) override;
};

// A television that drifts from the left to the right.
struct obj_zadivadazTV_bg : Instance {
  KIND(obj_zadivadazTV_bg, Instance)
  double spd = 1;  // pixels a frame
  obj_zadivadazTV_bg();
  void step() override;
};
