#pragma once

#include "enemies/framework/baddie.h"

// Catches whoever touches it, and hurls him on.
struct obj_bigcheese : obj_baddie {
  KIND(obj_bigcheese, obj_baddie)
};
