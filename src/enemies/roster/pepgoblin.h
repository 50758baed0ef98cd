#pragma once

#include "engine/world.h"

// Its kick sends the player tumbling.
struct obj_pepgoblin_kickhitbox : Instance {
  KIND(obj_pepgoblin_kickhitbox, Instance)
};
