#pragma once
// What players climb. Up catches one at any height; down, while he crouches on the platform at its top.

#include "player/core/player.h"

struct Climbable : Instance {
  KIND(Climbable, Instance)
  TOUCHES(obj_player)
  void step() override;
  void touch(obj_player& player);
  void draw() override;  // a cell for each unit of its height

 protected:
  // Whether the player holds up, in a state that can be left for a ladder. `also`: this one can be left, too.
  static bool reaches_up(const obj_player& player, bool also);

 private:
  void take(obj_player& player);
};

// In its middle, on foot or on the rat
struct obj_ladder : Climbable {
  KIND(obj_ladder, Climbable)
  obj_ladder();
};
// Wherever one stands on them
struct obj_stairs : Climbable {
  KIND(obj_stairs, Climbable)
  obj_stairs();
};
