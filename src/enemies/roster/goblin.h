#pragma once

#include "enemies/framework/baddie.h"

// Lobs bombs at players on its level.
struct obj_pizzagoblin : obj_baddie {
  KIND(obj_pizzagoblin, obj_baddie)
  void let_go() override;
};
