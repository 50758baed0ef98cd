#pragma once

#include "player/core/player.h"

// A power outlet that moves to and fro. Its shock takes the knight's armour, the box or the cheese off a player.
// Without these it hurts him, even where `scr_hurtplayer` would spare him. It sets off a player who has become a bomb.
struct obj_movingoutlet : Instance {
  KIND(obj_movingoutlet, Instance)
  FIELDS(side)
  TOUCHES(obj_player)
  bool side = true;  // moves sideways; false: up and down
  obj_movingoutlet();
  void create() override { alarms[turns_back] = turning_time; }
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);

 private:
  enum Alarms { turns_back };
  static constexpr int turning_time = 70;  // frames after which it turns back
  double spd = 2;                          // pixels a frame, below 0 to the left or up
  void throw_back(obj_player& player) const;
  void shock(obj_player& player) const;
};
