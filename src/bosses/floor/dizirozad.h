#pragma once
// The boss of the first floor, and what he sends through his arena.

#include "enemies/framework/baddie.h"

struct obj_dizirozad : obj_baddie {
  KIND(obj_dizirozad, obj_baddie)
};
struct obj_dizirozadbowlingball : Thing {
  KIND(obj_dizirozadbowlingball, Thing)
};
struct obj_dizirozadGIANTbowlingball : Thing {
  KIND(obj_dizirozadGIANTbowlingball, Thing)
};
struct obj_dizirozadartdude : Thing {
  KIND(obj_dizirozadartdude, Thing)
};
