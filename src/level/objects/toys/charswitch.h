#pragma once

#include "engine/world.h"

// Static over the whole screen while the player becomes somebody else.
struct obj_charswitch_intro : Instance {
  KIND(obj_charswitch_intro, Instance)
};
