#pragma once

#include "frame/thing.h"

// Parent of the monsters that hunt the player.
struct obj_monster : Thing {
  KIND(obj_monster, Thing)
};
