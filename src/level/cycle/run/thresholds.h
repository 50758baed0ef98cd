#pragma once

#include "engine/world.h"

// Sets what each letter costs: S in a level's first room, A, B and C by halving. A level that is entered
// by another room keeps what was set.
void set_rank_thresholds();

// Of a level that a player has built: S lies as far to the right as this marker.
struct obj_score_set : Instance {
  KIND(obj_score_set, Instance)
  void create() override { visible = false; }
};
void set_custom_thresholds();
