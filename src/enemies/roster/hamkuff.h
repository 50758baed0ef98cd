#pragma once

#include "enemies/framework/baddie.h"

// A cuff that chains the player to its place.
struct obj_hamkuff : obj_baddie {
  KIND(obj_hamkuff, obj_baddie)
  void draw_over(double shown_y, const draw::Look& look) const override;  // the chain
};
