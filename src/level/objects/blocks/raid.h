#pragma once
// What a raid of goblins builds.

#include "frame/solids.h"
#include "level/objects/blows/blasts.h"

// A wall that disappears in pizza time.
struct obj_solid_goblinraid : obj_solid {
  KIND(obj_solid_goblinraid, obj_solid)
  void room_start() override;
};

// Broken by bombs and shells. It stands again at the next visit.
struct RaidPiece : obj_solid {
  KIND(RaidPiece, obj_solid)
  FIELDS(escape)
  TOUCHED_BY(obj_bombexplosion, obj_canonexplosion)
  bool escape = false;  // there in pizza time only
  void room_start() override;
  virtual void touch(Instance&) { destroy(*this); }
};
struct obj_destructible_goblinraid : RaidPiece {
  KIND(obj_destructible_goblinraid, RaidPiece)
  obj_destructible_goblinraid();
};
// Explodes, but only a bomb sets it off.
struct obj_explosive_goblinraid : RaidPiece {
  KIND(obj_explosive_goblinraid, RaidPiece)
  obj_explosive_goblinraid();
  void touch(Instance& by) override;
  void destroyed() override;
};
