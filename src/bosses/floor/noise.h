#pragma once

#include "engine/world.h"

struct obj_noiseboss : Instance {
  KIND(obj_noiseboss, Instance)
};
