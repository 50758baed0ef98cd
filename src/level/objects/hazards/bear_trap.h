#pragma once

#include "player/core/player.h"

// Holds the player, in the state `bossintro`, until he has hopped four times. Then it falls out of the room.
struct obj_beartrap : Thing {
  KIND(obj_beartrap, Thing)
  TOUCHES(obj_player)
  obj_beartrap();
  void touch(obj_player& player);
  void step() override;
  bool is_forced_open() const { return press >= 8; }

 private:
  int press = 0;           // how far the player has opened it: each of his hops adds 2, and 8 are enough
  bool drop = false;       // it has let go of him, and falls
  Ref<obj_player> caught;  // the player whom it holds
  void snap_shut(obj_player& player);
};

// The jump key above a bear trap that holds the player.
struct obj_press : Instance {
  KIND(obj_press, Instance)
  Ref<obj_beartrap> ID;
  obj_press();
  void step() override;
  void draw() override;
};
