#pragma once

#include "player/core/player.h"

// A weapon on the floor. The picture of a hand above it shows that it can be grabbed.
struct LyingWeapon : Thing {
  KIND(LyingWeapon, Thing)
  TOUCHES(obj_player)
  LyingWeapon() { frame_speed = 0.35; }
  void step() override;
  virtual void touch(obj_player&) {}
  void destroyed() override;
  void draw() override;

 protected:
  double hand_x = 0;  // pixels from the weapon to the hand, to the right

 private:
  double grabindex = 0;  // frame of the hand
};
