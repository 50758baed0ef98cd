#pragma once

#include "player/core/player.h"

// The player feels them a pixel before he touches them (contacts.cpp).
struct obj_spike : Thing {
  KIND(obj_spike, Thing)
  FIELDS(fake)
  TOUCHED_BY(obj_player)
  bool fake = false;  // breaks once it has hurt
  obj_spike();
  virtual bool spares(const obj_player& player) const;  // throws the player off unhurt
  void touch(obj_player& player);
  void room_start() override;
  void destroyed() override;
  void draw() override;
};

// Falls, and rides conveyors. It hurts a player in a barrel, too.
struct obj_movingspike : obj_spike {
  KIND(obj_movingspike, obj_spike)
  FIELDS(important)
  bool important = false;  // breaks where it lands
  obj_movingspike();
  bool spares(const obj_player&) const override { return false; }
  void step() override;
};
