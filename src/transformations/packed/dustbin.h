#pragma once
// A dustbin swallows him and spits him sky-high. He comes down in it, and slides until a jump or a wall.

#include "player/core/player.h"

// He will slide the way that it faces.
struct obj_trash : Thing {
  KIND(obj_trash, Thing)
  TOUCHES(obj_player)
  Ref<obj_player> playerid;  // who is inside
  int trashbuffer = 0;       // frames until it is hungry again
  obj_trash();
  void step() override;
  void touch(obj_player& player);
  void animation_end() override;
  void room_end() override;

 private:
  void spit(obj_player& player);
};
