#pragma once
// What the player rides, and where it sets him down.

#include "frame/thing.h"

struct obj_stopsign : Instance {
  KIND(obj_stopsign, Instance)
};
struct obj_spaceshuttlestop : Instance {
  KIND(obj_spaceshuttlestop, Instance)
};

// STAND-IN: the ride. It waits for the player, and drives off with him.
struct obj_taxi : Thing {
  KIND(obj_taxi, Thing)
  bool move = false;
};
// STAND-IN: the ride. It comes in, and sets him down.
struct obj_taxidud : Thing {
  KIND(obj_taxidud, Thing)
  bool start = false;  // he is out
};
