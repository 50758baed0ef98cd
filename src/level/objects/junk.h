#pragma once
// What lies about and can be thrown. It hits enemies.

#include "frame/thing.h"

struct obj_junk : Thing {
  KIND(obj_junk, Thing)
  bool thrown = false;
};
struct obj_breakabletv : Thing {
  KIND(obj_breakabletv, Thing)
  bool thrown = false;
};
