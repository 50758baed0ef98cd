#pragma once
// The kinds that stop a moving thing. Everything solid in the game is one of them.

#include "engine/room.h"
#include "frame/thing.h"

// The parent of all walls, floors and blocks.
struct obj_solid : Thing {
  KIND(obj_solid, Thing)
  bool hollow = false;  // lets everything through
  obj_solid();
};

// A second base of solids that can stay shut for the whole run, such as the blocks of a lost race. The room checker
// counts on a way through all other solids, except plain walls.
struct CanStayShut {};

// A wall that a player at mach 3 runs through.
struct obj_mach3solid : obj_solid {
  KIND(obj_mach3solid, obj_solid)
};

// A wall that a running player climbs as soon as he touches it in the air.
struct obj_climbablewall : obj_solid, CanStayShut {
  KIND(obj_climbablewall, obj_solid)
};

// Fills the triangle under the diagonal of its box: scale_x > 0 rises to the right.
struct obj_slope : Thing {
  KIND(obj_slope, Thing)
  obj_slope();
};

// A one-way platform, which stops only what comes down onto it from above.
struct obj_platform : Thing {
  KIND(obj_platform, Thing)
  obj_platform();
};

// A moving platform. Things that ride it read its place and speeds every frame, and move along.
struct Lift : obj_platform {
  KIND(Lift, obj_platform)
  double v_velocity = 0;  // its full speed up or down, in pixels a frame
};

// Whether a wall or a slope lies between the places of two things, so that one does not see the other.
bool scr_solid_line(const Instance& from, const Instance& target);
