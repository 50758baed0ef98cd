#pragma once
// Where rides set the player down.

#include "engine/world.h"

struct obj_stopsign : Instance {
  KIND(obj_stopsign, Instance)
};
struct obj_spaceshuttlestop : Instance {
  KIND(obj_spaceshuttlestop, Instance)
};
