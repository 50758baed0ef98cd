#pragma once

#include "frame/solids.h"
#include "player/core/player.h"

// A ferry. When a player stands on it and presses up, it takes him to the next wall, and on the next ride back. It is
// missing until the scene of the beach has been played.
struct obj_motorboat : obj_solid {
  KIND(obj_motorboat, obj_solid)
  FIELDS(dir)
  int dir = 1;  // of the next ride: 1 to the right, -1 to the left

  obj_motorboat();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  enum { waits, sails } state = waits;
  Ref<obj_player> playerid;  // the passenger
  double playerxoffset = 0;  // pixels from the boat's place to the passenger's
  bool has_shore_ahead(int pixels) const;
  void cast_off(obj_player& player);
  void sail();
  void carry_passenger();
};
