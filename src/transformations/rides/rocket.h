#pragma once
// A player on a rocket flies on, through everything that breaks, until he jumps off or hits a wall.

#include "player/core/player.h"

// The parked rocket. It points the way that it will fly, and is back as soon as the ride is over.
struct obj_rocket : Instance {
  KIND(obj_rocket, Instance)
  TOUCHES(obj_player)
  obj_rocket();
  void step() override;
  void touch(obj_player& player);

 private:
  Ref<obj_player> playerid;  // the player who flies it
};

// A used rocket or pepper. It tumbles down, and explodes harmlessly on the ground.
struct obj_rocketdead : Thing {
  KIND(obj_rocketdead, Thing)
  void create() override;
  void step() override;
  void animation_end() override;

 private:
  bool explodes() const;
};

void drop_spent(const obj_player& player, Sprite look);  // an obj_rocketdead falls off the player
