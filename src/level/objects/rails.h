#pragma once

#include "player/core/player.h"

// A conveyor.
struct obj_railparent : Instance {
  KIND(obj_railparent, Instance)
  FIELDS(maxmovespeed)
  double maxmovespeed = 3;
  double movespeed = 3, dir = 1;  // what it adds to whoever stands on it
  void create() override { movespeed = maxmovespeed; }
};

void scr_rail_phy(Thing& rider);  // before `scr_collide`: it is carried along by what it lies on

// Rails to grind on. They catch a player who falls onto them, and are floor for who grinds already.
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
