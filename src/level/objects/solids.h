#pragma once
// What stops a mover. Everything solid in the game is one of these kinds.

#include "engine/room.h"
#include "frame/thing.h"

struct obj_solid : Thing {
  KIND(obj_solid, Thing)
  obj_solid();
};

// Some pass these: a ghost, and who runs at mach 3.
struct obj_ghostwall : obj_solid {
  KIND(obj_ghostwall, obj_solid)
};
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

// Carries who stands on it. Riders read where it is and how it moves in this frame.
// STAND-IN: the platform that eases and turns at stop markers
struct obj_movingplatform : obj_platform {
  KIND(obj_movingplatform, obj_platform)
  FIELDS(hmovespeed, vmovespeed)
  double hmovespeed = 0, vmovespeed = -4;  // its speeds at the start; the signs are its directions
  double v_velocity = 0;                   // how fast it travels up and down

  obj_movingplatform();
  void room_start() override;
  void begin_step() override;
};
