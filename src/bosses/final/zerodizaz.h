#pragma once

#include "enemies/framework/baddie.h"

// STAND-IN: his entrance before the last round, and the rush
struct obj_zerodizazboss_p3intro : Thing {
  KIND(obj_zerodizazboss_p3intro, Thing)
};

// The partner, who is thrown at bosses in the rush.
struct obj_vavevargrabbable : obj_baddie {
  KIND(obj_vavevargrabbable, obj_baddie)
};
