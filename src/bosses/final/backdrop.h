#pragma once
// What moves behind the round with the revolver.

#include "engine/world.h"

// Coloured bands over the sky, which change like a rainbow
struct obj_zerodizazboss_p2background : Instance {
  KIND(obj_zerodizazboss_p2background, Instance)
  obj_zerodizazboss_p2background() { depth = 101; }
  void draw() override;
};

// Sends televisions that drift by behind the fight.
struct obj_zadivadazTVspawner : Instance {
  KIND(obj_zadivadazTVspawner, Instance)
  enum Alarms { next_television };
  obj_zadivadazTVspawner() { visible = false; }
  void create() override { alarms[next_television] = 1; }
  void alarm(int which) override;
};

// One of these televisions
struct obj_zadivadazTV_bg : Instance {
  KIND(obj_zadivadazTV_bg, Instance)
  double spd = 1;  // pixels a frame
  obj_zadivadazTV_bg();
  void step() override;
};
