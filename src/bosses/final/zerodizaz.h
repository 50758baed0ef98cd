#pragma once

#include "enemies/framework/baddie.h"

struct obj_zerodizazboss : obj_baddie {
  KIND(obj_zerodizazboss, obj_baddie)
};
