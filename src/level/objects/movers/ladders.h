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
  static bool wants_up(const obj_player& player);
  virtual bool may_climb(const obj_player& player) const;  // true: the player can leave his state for it
  virtual bool may_climb_down(const obj_player& player) const { return player.state == states::crouch; }
  virtual void take_from_below(obj_player& player) { take(player); }
  virtual double column(const obj_player& player) const { return player.x; }  // the x at which he climbs
  void take(obj_player& player);
};

// Climbed in its middle, on foot or by the rider.
struct obj_ladder : Climbable {
  KIND(obj_ladder, Climbable)
  obj_ladder();

 protected:
  bool may_climb(const obj_player& player) const override;
  bool may_climb_down(const obj_player& player) const override;
  void take_from_below(obj_player& player) override;
  double column(const obj_player&) const override { return x + 16; }
};
// Climbed wherever the player stands on them.
struct obj_stairs : Climbable {
  KIND(obj_stairs, Climbable)
  obj_stairs();
};
