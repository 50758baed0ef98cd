#pragma once
// Banana peels. Monkeys drop them, and only the last peel of each monkey stays.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// What both peels have in common. The monkey fills in the fields when it throws one.
struct Peel : Thing {
  KIND(Peel, Thing)
  Ref<obj_baddie> baddieID;  // the monkey that has dropped it
  int banana = 0;            // its place among the monkey's peels: 1 is the newest
  Peel() { grav = 0.4; }
  void step() override;
};

// A peel on which a player slips.
struct obj_slipnslide : Peel {
  KIND(obj_slipnslide, Peel)
  TOUCHES(obj_player)
  void create() override;
  void touch(obj_player& player);
  void destroyed() override;
};
// A peel that hurts a player who touches it on the ground. It disappears with its monkey.
struct obj_evilbanana : Peel {
  KIND(obj_evilbanana, Peel)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;
};
