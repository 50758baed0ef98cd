#pragma once

#include "player/core/player.h"

// A donkey, which looks and sounds like a cow. It kicks a player who touches it away, to the side behind it.
struct obj_donkey : Instance {
  KIND(obj_donkey, Instance)
  TOUCHES(obj_player)
  enum Alarms { blinks };
  obj_donkey();
  void create() override { alarms[blinks] = 10; }
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);

 private:
  int cooldown = 0;  // frames until it can kick again
  void throw_behind(obj_player& player) const;
};
