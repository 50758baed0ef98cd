#pragma once
// Things that followed an enemy in earlier editions. Code that makes one has to set its `baddieID`.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"

// The parent of them all. It ends with the enemy.
struct FollowsEnemy : Instance {
  KIND(FollowsEnemy, Instance)
  Ref<obj_baddie> baddieID;
  void step() override;

 protected:
  void follow();  // takes on the enemy's place and direction
};

// The older contact box of an enemy, which only the squire still has. A bullet kills the enemy at any time, a player's
// blow only while `stun` is set.
struct obj_baddiecollisionboxother : FollowsEnemy {
  KIND(obj_baddiecollisionboxother, FollowsEnemy)
  TOUCHES(obj_player, obj_shotgunbullet)
  void touch(obj_player& player);
  void touch(obj_shotgunbullet&) { kill(); }
  void draw() override {}

 private:
  void kill();
};
