#pragma once

#include "enemies/framework/baddie.h"

struct obj_noiseboss : obj_baddie {
  KIND(obj_noiseboss, obj_baddie)
};

struct obj_noisebombboss : Thing {
  KIND(obj_noisebombboss, Thing)
};
