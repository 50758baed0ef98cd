#pragma once

#include "engine/world.h"

struct obj_revolvershot : Instance {
  KIND(obj_revolvershot, Instance)
};
