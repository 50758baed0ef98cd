#pragma once
// The rider's rat and the hen as they were in earlier editions. A room may place them.

#include "player/core/player.h"
#include "transformations/rider/brickball.h"

// Pressing up in front of this rat makes the chef ride, and the rider walk.
struct obj_brickvavevar : Instance {
  KIND(obj_brickvavevar, Instance)
  TOUCHES(obj_player)
  obj_brickvavevar();
  void touch(obj_player& player);
};

// The hen, flying off. It is gone as soon as the player has a new one.
struct obj_mortflyaway : Thing {
  KIND(obj_mortflyaway, Thing)
  obj_mortflyaway();
  void step() override;
};

// The rider's rat, thrown to the ground. It hangs below his feet until he kicks it down.
struct obj_ratmountgroundpound : FlungRat {
  KIND(obj_ratmountgroundpound, FlungRat)
  TOUCHED_BY(obj_baddiecollisionbox)
  void create() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void destroyed() override;

 private:
  void hang_below(const obj_player& rider);
  void fall();
};
