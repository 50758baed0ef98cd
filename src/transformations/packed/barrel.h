#pragma once
// In a barrel he hops low, or lies down and rolls: through blocks, off walls, and up them from a slope.

#include "player/core/player.h"

// He has to drop into it. It is back after 150 frames.
struct obj_barrel : Thing {
  KIND(obj_barrel, Thing)
  TOUCHES(obj_player)
  obj_barrel();
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
};

// A body slam on it shakes out a barrel, which is then the room's only one.
struct obj_barrelspawner : Instance {
  KIND(obj_barrelspawner, Instance)
  TOUCHES(obj_player)
  obj_barrelspawner();
  void touch(obj_player& player);
};
