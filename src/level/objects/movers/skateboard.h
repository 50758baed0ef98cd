#pragma once

#include "player/core/player.h"

// Gives a player who touches it a ride of 300 frames. The board stays where it is.
struct obj_skateboard : Instance {
  KIND(obj_skateboard, Instance)
  TOUCHES(obj_player)
  obj_skateboard();
  void touch(obj_player& player);
};
