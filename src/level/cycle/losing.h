#pragma once

#include "engine/world.h"

// Caught, or a clock has run out: off to the sign, at once. Too late once the run has its rank.
void lose_the_escape();
void remove_pursuers();  // every chaser, and every clock that could still end the run

// The sign that says so.
struct obj_timesup : Instance {
  KIND(obj_timesup, Instance)
};

// Black, and the player drops back into the hub.
struct obj_backtohub_fadeout : Instance {
  KIND(obj_backtohub_fadeout, Instance)
  double fadealpha = 0;
  bool fadein = true;
  bool pos_player = false;
  obj_backtohub_fadeout() { persistent = true; }
};

// Black, and the lap begins anew.
struct obj_respawnfade : Instance {
  KIND(obj_respawnfade, Instance)
};
