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
  virtual double column(const obj_player& player) const { return player.x; }  // the x at which he climbs
  virtual bool heeds_early_jump() const { return true; }  // a jump pressed just before throws the player off again

 private:
  void begin_climb(obj_player& player) const;
};

// Climbed in its middle, on foot or by the rider.
struct obj_ladder : Climbable {
  KIND(obj_ladder, Climbable)
  obj_ladder();

 protected:
  bool may_climb(const obj_player& player) const override;
  bool may_climb_down(const obj_player& player) const override;
  double column(const obj_player&) const override { return x + 16; }
  bool heeds_early_jump() const override { return false; }
};
// Climbed wherever the player stands on them.
struct obj_stairs : Climbable {
  KIND(obj_stairs, Climbable)
  obj_stairs();
};

// Lifts a player who lets go at the foot of a ladder out of the ground. If he took hold on a slope, the ground may be
// higher in the ladder's middle.
void rise_out_of_slope(obj_player& player);
