#pragma once
// Power outlets and pizza cutters: machines that move to and fro or turn, and hurt a player who touches them.

#include "player/core/player.h"

// A power outlet that moves to and fro. Its shock takes the knight's armour, the box or the cheese off a player.
// Without these it hurts him, even where `scr_hurtplayer` would spare him.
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

// ---- Pizza cutters -----------------------------------------------------------------------------
// A cutter is a blade on a hub that turns, or on a carrier that goes up and down.

// The hub.
struct obj_pizzacutter1 : Instance {
  KIND(obj_pizzacutter1, Instance)
  FIELDS(spinspeed)
  double spinspeed = 4;  // degrees a frame
  obj_pizzacutter1();
  void step() override;
};
// The carrier.
struct obj_pizzacutterthwomp1 : Thing {
  KIND(obj_pizzacutterthwomp1, Thing)
  obj_pizzacutterthwomp1();
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  double ceiling = 0;  // the height at which its rod comes out of the ceiling
};
// The blade, which alone hurts. It follows the hub or the carrier that it touches.
struct obj_pizzacutter2 : Instance {
  KIND(obj_pizzacutter2, Instance)
  TOUCHES(obj_player)
  obj_pizzacutter2();
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
