#pragma once

#include "player/core/player.h"

// Takes the shotgun from who walks through it, whatever he is doing.
struct obj_metaldetector : Instance {
  KIND(obj_metaldetector, Instance)
  TOUCHES(obj_player)
  obj_metaldetector();
  void touch(obj_player& player);
};
