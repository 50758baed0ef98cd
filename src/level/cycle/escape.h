#pragma once

#include "enemies/framework/baddie.h"
#include "sound/events.h"

// Runs the time of the escape down.
struct obj_chunktimer : Instance {
  KIND(obj_chunktimer, Instance)
  obj_chunktimer() { persistent = true; }
};

// Keeps one enemy asleep until pizza time, and lets it out near the player.
// STAND-IN: it lets nobody out yet
struct obj_escapespawn : Instance {
  KIND(obj_escapespawn, Instance)
  Ref<obj_baddie> baddieID;
};

// Comes after the player once time is up.
struct obj_zerodizaz : Instance {
  KIND(obj_zerodizaz, Instance)
  SoundEvent snd;
};
