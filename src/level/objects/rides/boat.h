#pragma once

#include "frame/solids.h"
#include "player/core/player.h"

// Ferries who stands on it and holds up to the next wall, and the next time back. There is none before the
// story of the beach has been told.
struct obj_motorboat : obj_solid {
  KIND(obj_motorboat, obj_solid)
  FIELDS(dir)
  enum { waits, sails } state = waits;
  int dir = 1;

  obj_motorboat();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  Ref<obj_player> playerid;
  double playerxoffset = 0;
  bool has_shore_within(int pixels) const;
  void sail();
};
