#pragma once

#include "frame/thing.h"

struct obj_player;

// The rat, kicked and rolling.
struct obj_brickball : Thing {
  KIND(obj_brickball, Thing)
};
// The rat, thrown down.
// STAND-IN: nobody throws it yet
struct obj_ratmountgroundpound : Thing {
  KIND(obj_ratmountgroundpound, Thing)
};

// The rat on its way back to its rider.
struct obj_brickcomeback : Instance {
  KIND(obj_brickcomeback, Instance)
  bool wait = false;  // until he is on his feet again
};

// Where it cannot follow: he goes on alone, and it comes back later.
void leave_rat_behind(obj_player& player);
