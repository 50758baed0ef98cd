#pragma once
// The dummy of the practice room "dummies": an enemy with three points of health, to try blows on. In the console,
// `player_room dummies A` leads there.

#include "enemies/framework/baddie.h"

struct obj_dummyTEST : obj_baddie {
  KIND(obj_dummyTEST, obj_baddie)
  bool bumpable = true;
  void create() override;
  void run_state() override;
  void decide() override;

 private:
  void scr_enemy_stunTEST();
};

// The dummy's contact box. It takes the place of obj_baddiecollisionbox, because no other enemy can be staggered and
// pummelled.
struct obj_baddiecollisionboxTEST : Instance {
  KIND(obj_baddiecollisionboxTEST, Instance)
  TOUCHES(Instance)
  Ref<obj_dummyTEST> baddieID;
  void step() override;
  void touch(Instance& thing);
  void draw() override {}
  void baddiecollisionbox_update(obj_player& player);  // what happens when a player touches the dummy
};
