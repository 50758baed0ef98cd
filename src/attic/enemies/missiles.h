#pragma once
// What enemies threw and dropped in earlier editions. A room may place these things.

#include "enemies/framework/hurtboxes.h"
#include "level/objects/blows/bombs.h"
#include "player/core/player.h"

// A bomb of the goblins that burns from the start, and cannot be picked up.
struct obj_banditobomb : obj_pizzagoblinbomb {
  KIND(obj_banditobomb, obj_pizzagoblinbomb)
  obj_banditobomb();
};

// A balloon that rises, and bursts into two projectiles that put a player on a skateboard.
struct obj_clownballoon : Instance {
  KIND(obj_clownballoon, Instance)
  void create() override;
  void alarm(int which) override;
  void step() override { --y; }

 private:
  enum Alarms { bursts };
};

// One of the balloon's two projectiles.
struct obj_clownballoon_projectile : Thing {
  KIND(obj_clownballoon_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// A falling drop of cheese, which turns a player into a cheese monster.
struct obj_stickycheeseprojectile : Thing {
  KIND(obj_stickycheeseprojectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// A bone that the chicken throws. It crumbles after a while, and a parry turns it round.
struct obj_banditochicken_projectile : obj_baddiehurtbox {
  KIND(obj_banditochicken_projectile, obj_baddiehurtbox)
  void create() override;
  void step() override { scr_collide(); }
  void alarm(int which) override;
  bool turn_back(const Instance&) override {
    turn_round(*this);
    return true;
  }

 private:
  enum Alarms { crumbles };
};
