#pragma once

#include "frame/thing.h"

// The rat, kicked and rolling.
struct obj_brickball : Thing {
  KIND(obj_brickball, Thing)
};
