#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// The pudding. It sets itself on fire, and runs to and fro for two seconds.
struct obj_peasanto : obj_baddie {
  KIND(obj_peasanto, obj_baddie)
  void decide() override;
  void charge() override;

 private:
  int flame_buffer = 0;     // frames that are left of its run
  int attack_cooldown = 0;  // frames until it can burn again
  void catch_fire(const obj_player& player);
  void burn();
};

// The pudding's flame. It does not hurt, but sends players up into the air.
struct obj_peasantohitbox : Instance {
  KIND(obj_peasantohitbox, Instance)
  TOUCHES(obj_player)
  Ref<obj_baddie> ID;  // the pudding that burns
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override {}
};
