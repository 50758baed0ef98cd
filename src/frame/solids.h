#pragma once
// What stops a mover. Everything solid in the game is one of these kinds.

#include "engine/room.h"
#include "frame/thing.h"

struct obj_solid : Thing {
  KIND(obj_solid, Thing)
  bool hollow = false;  // it stops nobody
  obj_solid();
};

// Who runs at mach 3 passes it.
struct obj_mach3solid : obj_solid {
  KIND(obj_mach3solid, obj_solid)
};

// A run climbs it as soon as it touches it in the air.
struct obj_climbablewall : obj_solid {
  KIND(obj_climbablewall, obj_solid)
};

// Fills the triangle under the diagonal of its box: scale_x > 0 rises to the right.
struct obj_slope : Thing {
  KIND(obj_slope, Thing)
  obj_slope();
};

// Holds up who comes down onto it from above.
struct obj_platform : Thing {
  KIND(obj_platform, Thing)
  obj_platform();
};

// A platform that takes its riders along. They read where it is and how it moves in this frame.
struct Lift : obj_platform {
  KIND(Lift, obj_platform)
  double v_velocity = 0;  // how fast it cruises up or down
};
