#pragma once
// Pizzas brought to the door.

#include "engine/world.h"

struct obj_costumerdoor : Instance {
  KIND(obj_costumerdoor, Instance)
};
// Pays, and lets the player go.
struct obj_costumer : Instance {
  KIND(obj_costumer, Instance)
};
