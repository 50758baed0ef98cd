#pragma once

#include "engine/world.h"

// The last fight's darkness, and the thunder in it.
struct obj_zerodizaz_thunderdark : Instance {
  KIND(obj_zerodizaz_thunderdark, Instance)
};
