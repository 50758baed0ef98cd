#pragma once

#include "player/core/player.h"

// Spikes. They hurt a player inside them by their touch, and one right beside them in player/core/contacts.cpp.
struct obj_spike : Thing {
  KIND(obj_spike, Thing)
  FIELDS(fake)
  TOUCHED_BY(obj_player)
  bool fake = false;  // a false spike
  obj_spike();
  virtual bool spares(const obj_player& player) const;  // true: the player is thrown off unhurt
  void touch(obj_player& player);
  void prick(obj_player& player);  // hurts the player, and breaks if it is a false spike
  void room_start() override;
  void destroyed() override;
  void draw() override;
};

// Spikes that fall, and ride on conveyors. They hurt a player in a barrel, too.
struct obj_movingspike : obj_spike {
  KIND(obj_movingspike, obj_spike)
  FIELDS(important)
  bool important = false;  // one that a spawner has thrown out: it breaks where it first lands
  obj_movingspike();
  bool spares(const obj_player&) const override { return false; }
  void step() override;
};
