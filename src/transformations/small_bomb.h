#pragma once
// The small bomb, and where it comes from.

#include "player/core/player.h"

// Goes off after 100 frames, at a rat, or when anything strikes it.
struct obj_bomb : Thing {
  KIND(obj_bomb, Thing)
  static void add_touches(Kind& kind);
  double countdown = 50;
  obj_bomb();
  void room_start() override { remove(*this); }
  void step() override;
  void touch(Instance& other);
  void destroyed() override;
};

// A grab dash takes its bomb. It has another as soon as he is rid of that one.
struct obj_bombdelete : Instance {
  KIND(obj_bombdelete, Instance)
  TOUCHES(obj_player)
  bool collide = false;  // its bomb is taken
  obj_bombdelete();
  void step() override;
  void touch(obj_player& player);
};

// Lobs one the way it faces, whenever there is none in the room.
struct obj_noisebombspawner : Instance {
  KIND(obj_noisebombspawner, Instance)
  bool canthrowbomb = true;
  obj_noisebombspawner();
  void step() override;
};
