#pragma once
// Who comes after the player once time is up, and on the long laps.

#include "engine/world.h"
#include "sound/events.h"

struct obj_zerodizaz : Instance {
  KIND(obj_zerodizaz, Instance)
  SoundEvent snd;
};

struct obj_skorvexe : Instance {
  KIND(obj_skorvexe, Instance)
};

struct obj_ghostfollow : Instance {
  KIND(obj_ghostfollow, Instance)
};
