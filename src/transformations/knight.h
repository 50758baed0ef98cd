#pragma once
// The knight: a sword in a stone, and a bolt that lends armour.

#include "engine/world.h"

struct obj_swordstone : Instance {
  KIND(obj_swordstone, Instance)
};
struct obj_thunder : Instance {
  KIND(obj_thunder, Instance)
};
