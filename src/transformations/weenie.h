#pragma once

#include "frame/thing.h"

// A steed that a grab dash mounts.
// STAND-IN: nobody rides it yet
struct obj_weeniemount : Thing {
  KIND(obj_weeniemount, Thing)
};
