#pragma once

#include "engine/world.h"

struct obj_player;

// The way of a flyer that hangs over a player: it swings to and fro, and up and down below a certain height.
struct Swing {
  double seconds;       // for the way to and fro
  double height;        // pixels above the player, if there is no lower ceiling
  double into_ceiling;  // pixels by which the flyer counts a lower ceiling higher than it is
  double most_drop;     // pixels that the flyer comes down from there
  Point place_over(const obj_player& player) const;
};
