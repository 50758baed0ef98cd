#pragma once

#include "enemies/framework/baddie.h"
#include "level/objects/hazards/junk.h"

// STAND-IN: his entrance before the last round, the rounds with revolver and rush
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

// What is thrown, rolled and shot in the second round
struct obj_zadivadaz_cog : Thing {
  KIND(obj_zadivadaz_cog, Thing)
};
struct obj_zadivadazbullet : Thing {
  KIND(obj_zadivadazbullet, Thing)
};
struct obj_zadivadazminigun : Thing {
  KIND(obj_zadivadazminigun, Thing)
};
struct obj_zadivadazportrait : obj_junk {
  KIND(obj_zadivadazportrait, obj_junk)
};
struct obj_medievalprojectile : Thing {
  KIND(obj_medievalprojectile, Thing)
};
