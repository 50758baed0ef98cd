#pragma once
// The small bomb, a station that gives one, and a thrower.

#include "player/core/player.h"

// Explodes after 100 frames, next to a rat block, or when it touches another bomb or an explosion.
struct obj_bomb : Thing {
  KIND(obj_bomb, Thing)
  static void add_touches(Kind& kind);
  obj_bomb();
  void room_start() override { remove(*this); }  // no bomb lies in a room from the start
  void step() override;
  void touch(Instance& other);
  void destroyed() override;

 private:
  int countdown = 100;  // frames until it explodes
};

// A bomb station. A grab dash takes its bomb. It has a new one once the player no longer carries the old one.
struct obj_bombdelete : Instance {
  KIND(obj_bombdelete, Instance)
  TOUCHES(obj_player)
  obj_bombdelete();
  void step() override;
  void touch(obj_player& player);

 private:
  bool collide = false;  // the player has taken its bomb
};

// Throws a bomb the way it faces, whenever there is none in the room.
struct obj_noisebombspawner : Instance {
  KIND(obj_noisebombspawner, Instance)
  obj_noisebombspawner();
  void step() override;

 private:
  bool canthrowbomb = true;  // the room had no bomb a frame ago
};
