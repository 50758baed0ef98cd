#pragma once

#include "player/core/player.h"

// A press that drops on a player below it, and packs him into a box (box.cpp). With the sprite spr_boxcrusher_sleeping
// it only lies on the floor.
struct obj_boxcrusher : Thing {
  KIND(obj_boxcrusher, Thing)
  TOUCHES(obj_player)
  obj_boxcrusher();
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void animation_end() override;
  void draw() override;

 private:
  enum Phase { waits, falls, lies, sleeps } phase = waits;  // it also waits on its way back up
  bool player_is_below() const;
  void enter(Phase next, Sprite look);
  void land();
};
