#pragma once

#include "player/core/player.h"

// A weapon on the floor. The picture of a hand above it shows that it can be grabbed.
struct LyingWeapon : Thing {
  KIND(LyingWeapon, Thing)
  TOUCHES(obj_player)
  double grabindex = 0;  // frame of the hand
  double hint_x = 0;     // how far the hand is to the right of the weapon, in pixels

  LyingWeapon() { frame_speed = 0.35; }
  void step() override;
  virtual void touch(obj_player&) {}
  void destroyed() override;
  void draw() override;
};
