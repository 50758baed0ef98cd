#pragma once
// What players climb. A player takes hold with up at any height, or with down while he crouches on the platform at the
// top.

#include "player/core/player.h"

struct Climbable : Instance {
  KIND(Climbable, Instance)
  TOUCHES(obj_player)
  void step() override;
  void touch(obj_player& player);
  void draw() override;  // once for each cell of its height

 protected:
  // Whether the player holds up, in a state that he can leave for a ladder. `also`: the caller allows his state, too.
  static bool reaches_up(const obj_player& player, bool also);

 private:
  void take(obj_player& player);
};

// Climbed in its middle, on foot or by the rider.
struct obj_ladder : Climbable {
  KIND(obj_ladder, Climbable)
  obj_ladder();
};
// Climbed wherever the player stands on them.
struct obj_stairs : Climbable {
  KIND(obj_stairs, Climbable)
  obj_stairs();
};
