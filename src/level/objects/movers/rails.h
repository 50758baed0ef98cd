#pragma once
// Rails to grind on.

#include "player/core/player.h"

// Rails catch a player who falls onto them, and are floor for a player who grinds already.
struct obj_grindrail : Instance {
  KIND(obj_grindrail, Instance)
  TOUCHES(obj_player)
  obj_grindrail();
  void touch(obj_player& player);
  void draw() override;
};
struct obj_grindrailslope : Instance {
  KIND(obj_grindrailslope, Instance)
  TOUCHES(obj_player)
  obj_grindrailslope();
  void touch(obj_player& player);
};
