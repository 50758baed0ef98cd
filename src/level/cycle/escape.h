#pragma once

#include "enemies/framework/baddie.h"

// Keeps one enemy asleep until pizza time, and lets it out near the player.
// STAND-IN: it lets nobody out yet
struct obj_escapespawn : Instance {
  KIND(obj_escapespawn, Instance)
  Ref<obj_baddie> baddieID;
};
