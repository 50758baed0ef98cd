#pragma once

#include "player/core/player.h"

// A level rail. It catches a player who falls onto it, and is floor for a player who grinds already.
struct obj_grindrail : Instance {
  KIND(obj_grindrail, Instance)
  TOUCHES(obj_player)
  obj_grindrail();
  void touch(obj_player& player);
  void draw() override;
};
// A rail that rises. It also catches a player who runs up to it, but nobody in another form.
struct obj_grindrailslope : Instance {
  KIND(obj_grindrailslope, Instance)
  TOUCHES(obj_player)
  obj_grindrailslope();
  void touch(obj_player& player);
};
