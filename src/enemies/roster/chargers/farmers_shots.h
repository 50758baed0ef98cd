#pragma once
// What farmers throw from their posts. It flies through everything.

#include "enemies/framework/hurtboxes.h"

// The burr that a chestnut throws down
struct obj_farmerbaddie2_projectile : obj_baddiehurtbox {
  KIND(obj_farmerbaddie2_projectile, obj_baddiehurtbox)
  void create() override;
  void step() override;
};

// The fire that a chilli throws up. It comes down again, and sets players on fire.
struct obj_farmerbaddie3_projectile : Thing {
  KIND(obj_farmerbaddie3_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;
};
