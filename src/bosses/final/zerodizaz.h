#pragma once

#include "enemies/framework/baddie.h"

struct obj_zerodizazboss : obj_baddie {
  KIND(obj_zerodizazboss, obj_baddie)
  int substate = states::normal;
};
struct obj_zerodizazboss_p3 : obj_baddie {
  KIND(obj_zerodizazboss_p3, obj_baddie)
};
// STAND-IN: his entrance before the last round
struct obj_zerodizazboss_p3intro : Thing {
  KIND(obj_zerodizazboss_p3intro, Thing)
};
// Bounces through the arena and back to him.
struct obj_zadivadazbrickball : Thing {
  KIND(obj_zadivadazbrickball, Thing)
  int state = states::normal;
};

// The partner, who is thrown at bosses in the rush.
struct obj_vavevargrabbable : obj_baddie {
  KIND(obj_vavevargrabbable, obj_baddie)
};
