#pragma once
// A player who drops into a washing machine from above hops about in it until he jumps out. Meanwhile his state is
// `hookshot`.

#include "player/core/player.h"

// The machine that waits for a player.
struct obj_washingmachinemount : Instance {
  KIND(obj_washingmachinemount, Instance)
  TOUCHES(obj_player)
  obj_washingmachinemount();
  void step() override;
  void touch(obj_player& player);
};

// The machine that the player has jumped out of. It falls through everything.
struct obj_washingmachine : Instance {
  KIND(obj_washingmachine, Instance)
  obj_washingmachine();
  void step() override;

 private:
  double vsp = 5;  // pixels a frame, downwards
};
