#pragma once
// The gang of the streets.

#include "enemies/framework/baddie.h"

struct obj_thug_red : obj_baddie {
  KIND(obj_thug_red, obj_baddie)
};
