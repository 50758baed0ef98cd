#pragma once
// STAND-IN: only hay and its rope know of these two yet

#include "enemies/framework/hurtboxes.h"

// Bursts into flames, and charges.
struct obj_peasanto : obj_baddie {
  KIND(obj_peasanto, obj_baddie)
};

// An axe that flies in an arc
struct obj_arcprojectile : obj_baddiehurtbox {
  KIND(obj_arcprojectile, obj_baddiehurtbox)
  bool turn_back(const Instance&) override { return vsp = -7, turn_round(); }
};
