#pragma once

#include "enemies/framework/baddie.h"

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
