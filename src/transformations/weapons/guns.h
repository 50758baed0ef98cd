#pragma once
// Pistol and shotgun. They are carried on foot: whoever may shoot calls these.

#include "engine/world.h"

struct obj_player;

// The shotgun on his back
struct obj_shotgunback : Instance {
  KIND(obj_shotgunback, Instance)
};

void scr_pistolshoot(obj_player& player, int caller_state);  // only while he is in that state
void scr_shotgunshoot(obj_player& player);
void scr_shotgunshoot_down(obj_player& player);  // the blast alone
