#pragma once
// Banana peels. Monkeys drop them, and each leaves only its last one.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

struct Peel : Thing {
  KIND(Peel, Thing)
  TOUCHES(obj_player)
  Ref<obj_baddie> baddieID;  // who has dropped it
  int banana = 0;            // how many it has dropped since, this one included
  Peel() { grav = 0.4; }
  void step() override;
  virtual void touch(obj_player&) {}
};

// Whoever steps on it slips.
struct obj_slipnslide : Peel {
  KIND(obj_slipnslide, Peel)
  void create() override;
  void touch(obj_player& player) override;
  void destroyed() override;
};
// Hurts as soon as it lies there, and disappears with its monkey.
struct obj_evilbanana : Peel {
  KIND(obj_evilbanana, Peel)
  void create() override;
  void step() override;
  void touch(obj_player& player) override;
  void destroyed() override;
};
