#pragma once

#include "engine/world.h"

// Sets the points that each letter asks for: S in a level's first room, A, B and C by halving. A level that is entered
// by another room keeps the points set before.
void set_rank_thresholds();
void set_lower_thresholds();  // A, B and C, each half of the one above

// A marker in a level that a player has built. Its x is the points for rank S.
struct obj_score_set : Instance {
  KIND(obj_score_set, Instance)
  void create() override { visible = false; }
};
void set_custom_thresholds();
