#pragma once

#include "engine/world.h"

// Fills the screen when a monster has caught the player.
struct obj_jumpscare : Instance {
  KIND(obj_jumpscare, Instance)
};
