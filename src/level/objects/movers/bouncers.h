#pragma once
// What throws the player up when he touches it.

#include "frame/solids.h"
#include "player/core/player.h"

// Pops, and is back after 100 frames.
struct obj_balloon : Instance {
  KIND(obj_balloon, Instance)
  TOUCHES(obj_player)
  enum Alarms { comes_back };
  obj_balloon();
  void pop();
  void touch(obj_player& player);
  void alarm(int which) override;
};
// Throws the player up from any side. It works again once its animation has ended.
struct obj_mushroom : Instance {
  KIND(obj_mushroom, Instance)
  TOUCHES(obj_player)
  obj_mushroom();
  void touch(obj_player& player);
  void animation_end() override;
};
// A plank, which throws up a player who comes down onto it.
struct obj_bounceplank : Instance {
  KIND(obj_bounceplank, Instance)
  obj_bounceplank();
  void step() override;
};
// A solid block, which throws up a player who stands on it.
struct obj_tomatoblock : obj_solid {
  KIND(obj_tomatoblock, obj_solid)
  obj_tomatoblock();
  void step() override;
  void animation_end() override { frame = frame_speed = 0; }
};
