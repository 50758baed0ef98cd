#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A bottle. Players and thrown enemies knock it into the air; it breaks and pays points when it comes down.
struct obj_beer : Thing {
  KIND(obj_beer, Thing)
  TOUCHED_BY(obj_player, obj_baddie)
  obj_beer();
  void room_start() override;
  void touch(obj_player& player) { knock(player.facing()); }
  void touch(obj_baddie& enemy);
  void step() override;
  void room_end() override;
  void destroyed() override;

 private:
  bool hit = false;      // it has been knocked, and flies
  int cooldown = 0;      // frames until it can be knocked again
  double spinspeed = 0;  // degrees a frame

  void knock(int direction);
};
