#pragma once
// Missiles that fly at the player.

#include "enemies/framework/baddie.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "sound/held.h"

// A missile that turns towards the player all the time. Its touch hurts him, and its explosion harms nobody.
struct obj_bazooka : Thing {
  KIND(obj_bazooka, Thing)
  TOUCHES(obj_player, obj_shotgunbullet)
  TOUCHED_BY(obj_parryhitbox)
  Ref<obj_baddie> baddieID;  // the enemy that has fired it
  double direction = 0;      // degrees, counter-clockwise

  void create() override;
  void alarm(int which) override;
  void step() override;
  virtual void touch(obj_player& player);
  void touch(obj_shotgunbullet&) { destroy(*this); }
  void touch(obj_parryhitbox& parry);
  void destroyed() override;

 protected:
  enum Alarms { next_trace };
  void fly_at_player(double acceleration);
  virtual void be_parried_by(const obj_player& player);

 private:
  double speed = 1;  // pixels a frame
  HeldSound sound{"event:/sfx/enemies/homing"};
};

// A piranha that flies like a missile. It flies on after a bite, and dies like an enemy.
struct FlyingPiranha : obj_bazooka {
  KIND(FlyingPiranha, obj_bazooka)
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) override;
  void destroyed() override;

 protected:
  void be_parried_by(const obj_player& player) override;
};
