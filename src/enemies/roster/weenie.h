#pragma once

#include "enemies/framework/baddie.h"

// Can be carried to a meat grinder.
// STAND-IN: all that it does by itself
struct obj_weenie : obj_baddie {
  KIND(obj_weenie, obj_baddie)
};
