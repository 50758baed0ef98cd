#pragma once
// Walls of levels that goblins raid in pizza time.

#include "frame/solids.h"
#include "level/objects/blows/blasts.h"

// Disappears in pizza time, and opens the way.
struct obj_solid_goblinraid : obj_solid {
  KIND(obj_solid_goblinraid, obj_solid)
  void room_start() override;
};

// A piece of wall that bombs and shells break. It stands again at the next visit.
struct RaidPiece : obj_solid {
  KIND(RaidPiece, obj_solid)
  FIELDS(escape)
  TOUCHED_BY(obj_bombexplosion, obj_canonexplosion)
  bool escape = false;  // stands in pizza time only
  RaidPiece() { visible = true; }
  void room_start() override;
  virtual void touch(Instance&) { destroy(*this); }
};
struct obj_destructible_goblinraid : RaidPiece {
  KIND(obj_destructible_goblinraid, RaidPiece)
  obj_destructible_goblinraid();
};
// Explodes when a bomb breaks it. Shells do nothing to it.
struct obj_explosive_goblinraid : RaidPiece {
  KIND(obj_explosive_goblinraid, RaidPiece)
  obj_explosive_goblinraid();
  void touch(Instance& by) override;
  void destroyed() override;
};
