#pragma once

#include "engine/world.h"

// Throws the player sideways or up, kills enemies, breaks blocks.
struct obj_bombexplosion : Instance {
  KIND(obj_bombexplosion, Instance)
};
