#pragma once

#include "player/core/player.h"

struct obj_noisebossOLD;

// The prankster's bomb: it hops about until its fuse has burnt down, and explodes when a player touches it.
struct obj_noisebossbomb : Thing {
  KIND(obj_noisebossbomb, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player&) { explode(); }

  // How it leaves the prankster
  void be_thrown() { movespeed = 6; }
  void be_kicked();
  void be_dropped() { course = drops; }

 private:
  // After a kick it slides until it hits a wall. Dropped from the pogo stick, it explodes where it lands.
  enum { hops, slides, drops } course = hops;
  double movespeed = 0;  // pixels a frame
  int countdown = 120;   // frames until it explodes

  void slide();
  void hop();
  void squat();  // between two hops
  bool burns() const;
  void burn_fuse();
  void explode();
};
// Places a bomb where the prankster is, or a little to the right.
obj_noisebossbomb& leave_bomb(obj_noisebossOLD& boss, double to_right = 0);
