#pragma once
// Animals that are no enemies, and in the way all the same.

#include "player/core/player.h"

// Kicks a player who touches it, away from its front, once in 100 frames.
struct obj_donkey : Instance {
  KIND(obj_donkey, Instance)
  TOUCHES(obj_player)
  int cooldown = 0;
  obj_donkey();
  void create() override { alarms[0] = 10; }
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
};

// Holds who touches it, as long as it is active.
struct obj_spiderweb : Instance {
  KIND(obj_spiderweb, Instance)
  TOUCHES(obj_player)
  bool active = true;
  obj_spiderweb();
  void touch(obj_player& player);
  void let_go();  // he has torn himself loose
};

// Comes from the nearer edge of the room, mends its web, and walks on.
struct obj_spider : Instance {
  KIND(obj_spider, Instance)
  Ref<obj_spiderweb> webID;
  bool active = true;  // its work is still to do
  obj_spider();
  void step() override;
};
