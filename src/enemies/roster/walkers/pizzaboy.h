#pragma once

#include "enemies/framework/baddie.h"

// The delivery boy. He only stands there. His death pays nothing, and he is back on the next visit.
struct obj_pizzaboy : obj_baddie {
  KIND(obj_pizzaboy, obj_baddie)
  void decide() override;
  void destroyed() override;
};
