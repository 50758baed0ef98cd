#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// Hops about, and bumps the player back.
struct obj_clownmato : obj_baddie {
  KIND(obj_clownmato, obj_baddie)
  TOUCHES(obj_player)
  void run_state() override;
  void decide() override;
  void touch(obj_player& player);
  bool weighs() const override { return true; }
};

// Rises, and bursts into two that put whom they meet on a skateboard.
struct obj_clownballoon : Instance {
  KIND(obj_clownballoon, Instance)
  void create() override;
  void alarm(int which) override;
  void step() override { --y; }
};
struct obj_clownballoon_projectile : Thing {
  KIND(obj_clownballoon_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};
