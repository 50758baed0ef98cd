#pragma once

#include "frame/solids.h"
#include "player/core/player.h"

// A ferry. It takes a player who stands on it and presses up as far as the next wall, and on the next ride back. It is
// missing until the scene of the beach has been played.
struct obj_motorboat : obj_solid {
  KIND(obj_motorboat, obj_solid)
  FIELDS(dir)
  enum { waits, sails } state = waits;
  int dir = 1;  // of the next ride: 1 to the right, -1 to the left

  obj_motorboat();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  Ref<obj_player> playerid;
  double playerxoffset = 0;  // pixels from the boat's place to the player's
  bool has_shore_within(int pixels) const;
  void sail();
  void carry_passenger();
};
