#pragma once
// Somebody to try blows on, who takes three: an enemy with a contact box of its own, after older rules. He can be
// staggered, beaten where he stands, carried and shot. `player_room dummies A` leads to him.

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
  void baddiecollisionbox_update(obj_player& player);

 private:
  bool strike(obj_player& player);  // true: the blow has told
  void stomp(obj_player& player);
  void bump(obj_player& player);
  void grab(obj_player& player);
  void be_shot();
  void stagger(double towards);
};
