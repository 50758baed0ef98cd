#pragma once

#include "player/core/player.h"

// Takes the shotgun from a player who walks through it, in any state.
struct obj_metaldetector : Instance {
  KIND(obj_metaldetector, Instance)
  TOUCHES(obj_player)
  obj_metaldetector();
  void touch(obj_player& player);
};
