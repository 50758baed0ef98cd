#pragma once
// The points that each rank asks for. A fight is ranked by hats instead: there `srank` is how many can be won.

#include "engine/world.h"

void set_thresholds(int srank);  // A, B and C each ask for half of the rank above

// Only a level's first room and a fight have thresholds of their own. In other rooms the last ones stay.
void set_thresholds_of_room();

// A marker in a level that a player has built. Its x is the points for rank S.
struct obj_score_set : Instance {
  KIND(obj_score_set, Instance)
  void create() override { visible = false; }
};
void set_custom_thresholds();  // those of the marker, if there is one
