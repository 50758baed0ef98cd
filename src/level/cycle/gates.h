#pragma once

#include "engine/world.h"

// In escape the way out of a level; arrivals stand before it.
struct obj_exitgate : Instance {
  KIND(obj_exitgate, Instance)
};

// The way into a level, in the tower.
struct obj_startgate : Instance {
  KIND(obj_startgate, Instance)
};

// Money earned in the tower.
struct obj_pigtotal : Instance {
  KIND(obj_pigtotal, Instance)
  obj_pigtotal() { persistent = true; }
};
