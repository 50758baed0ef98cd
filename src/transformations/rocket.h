#pragma once
// A rocket flies straight on, through all that breaks, until he jumps off or it meets a wall.

#include "player/core/player.h"

// It points the way that it will fly, and is back as soon as the ride is over.
struct obj_rocket : Instance {
  KIND(obj_rocket, Instance)
  TOUCHES(obj_player)
  Ref<obj_player> playerid;  // who rides it
  obj_rocket();
  void step() override;
  void touch(obj_player& player);
};

// Tumbles through everything, and goes off harmlessly on the ground.
struct obj_rocketdead : Thing {
  KIND(obj_rocketdead, Thing)
  void create() override;
  void step() override;
  void animation_end() override;
};

void drop_spent(const obj_player& player, Sprite look);  // a rocket or a jetpack that he needs no more
