#pragma once

#include "player/core/player.h"

// A weapon on the floor. A hand above it shows that it can be grabbed.
struct LyingWeapon : Thing {
  KIND(LyingWeapon, Thing)
  TOUCHES(obj_player)
  double grabindex = 0;
  double hint_x = 0;  // place of the hand, in pixels from the weapon

  LyingWeapon() { frame_speed = 0.35; }
  void step() override;
  virtual void touch(obj_player&) {}
  void destroyed() override;
  void draw() override;
};
