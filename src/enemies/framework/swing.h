#pragma once

#include "engine/world.h"

struct obj_player;

// The way of a flyer that hangs over a player: it swings to and fro, and up and down below a certain height.
struct Swing {
  double seconds;       // for the way to and fro
  double height;        // pixels from the player up to the top of the swing, if there is no lower ceiling
  double into_ceiling;  // pixels from a lower ceiling up to the top of the swing
  double most_drop;     // pixels from the top of the swing down to its lowest point
  Point place_over(const obj_player& player) const;
};
