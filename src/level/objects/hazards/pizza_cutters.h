#pragma once
// Pizza cutters, each a blade on a hub that turns, or on a carrier that goes up and down.

#include "player/core/player.h"

// A hub, which turns.
struct obj_pizzacutter1 : Instance {
  KIND(obj_pizzacutter1, Instance)
  FIELDS(spinspeed)
  double spinspeed = 4;  // degrees a frame
  obj_pizzacutter1();
  void step() override;
};
// A carrier, which goes up and down. Its blade is placed 120 pixels below it.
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
