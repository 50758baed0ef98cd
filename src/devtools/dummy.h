#pragma once
// An enemy to try blows on, with three points of health. It is the only one that the player can stagger and pummel, so
// its contact box has rules of its own. `player_room dummies A` leads to it.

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

struct obj_baddiecollisionboxTEST : Instance {
  KIND(obj_baddiecollisionboxTEST, Instance)
  TOUCHES(Instance)
  Ref<obj_dummyTEST> baddieID;
  void step() override;
  void touch(Instance& thing);
  void draw() override {}
  void baddiecollisionbox_update(obj_player& player);  // what happens when a player touches the dummy

 private:
  bool strike(obj_player& player);  // true: the blow has hit
  void wound(obj_player& player);
  void stomp(obj_player& player);
  void bump(obj_player& player);
  void grab(obj_player& player);
  void be_shot();
  void stagger(double towards);
};
