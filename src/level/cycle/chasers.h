#pragma once
// Who comes after the player on the long laps.

#include "engine/world.h"
#include "sound/events.h"

struct obj_skorvexe : Instance {
  KIND(obj_skorvexe, Instance)
};

struct obj_ghostfollow : Instance {
  KIND(obj_ghostfollow, Instance)
};
