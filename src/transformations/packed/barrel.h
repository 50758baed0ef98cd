#pragma once
// A player in a barrel hops low, or lies down and rolls: through blocks, off walls, and from a slope up a wall.

#include "player/core/player.h"

// An empty barrel. A player who drops into it wears it, and another one appears in its place after a while.
struct obj_barrel : Thing {
  KIND(obj_barrel, Thing)
  TOUCHES(obj_player)
  enum Alarms { comes_back };
  obj_barrel();
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
};

// A spawner. A body slam on it makes a new barrel, and removes all others in the room.
struct obj_barrelspawner : Instance {
  KIND(obj_barrelspawner, Instance)
  TOUCHES(obj_player)
  enum Alarms { slam_is_over };  // until then, the same slam makes no other barrel
  obj_barrelspawner();
  void touch(obj_player& player);
};
