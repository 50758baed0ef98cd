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
  // Whether he holds up, in a move that can be left for a ladder. `also`: this one may be left, too.
  static bool reaches_up(const obj_player& player, bool also);

 protected:
  void take(obj_player& player);
};

// In its middle, on foot or on the rat
struct obj_ladder : Climbable {
  KIND(obj_ladder, Climbable)
  obj_ladder();
  void step() override;

 private:
  void reach_aside();
};
// Wherever one stands on them
struct obj_stairs : Climbable {
  KIND(obj_stairs, Climbable)
  obj_stairs();
};
