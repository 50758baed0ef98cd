#pragma once

#include "enemies/framework/baddie.h"

// Stands there and waits to be thrown. His death pays nothing, and he is back at the next visit.
struct obj_pizzaboy : obj_baddie {
  KIND(obj_pizzaboy, obj_baddie)
  void decide() override;
  void destroyed() override;
};
