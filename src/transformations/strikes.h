#pragma once
// What the player strikes with in his forms. Blocks look for these.

#include "engine/world.h"

// STAND-IN: no form makes them yet
struct obj_firemouth_projectile : Instance {
  KIND(obj_firemouth_projectile, Instance)
};
struct obj_morthitbox : Instance {
  KIND(obj_morthitbox, Instance)
};
