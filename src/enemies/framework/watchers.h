#pragma once
// Who sounds the alarm when he sees the player.

#include "enemies/framework/baddie.h"

// What a watcher sees: a triangle before it.
struct obj_patrolcone : Instance {
  KIND(obj_patrolcone, Instance)
  Ref<obj_baddie> baddieID;
  double len = 300, size = 24;  // the angle to either side
  bool collision = false;       // a player is in it
  void draw() override {}       // the room's darkness draws it, see darkness.h
};
