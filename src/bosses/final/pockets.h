#pragma once
// What hurts the player in the round with the revolver. The keeper of the clock finds it in his pockets (showman.h):
// the minigun here, a television (television.h), the rider's rat (rat.h) and a castle (castle.h).

#include "bosses/fight/hazard.h"

// A thing from the keeper's pockets. It hurts the player, but not in a knight's armour.
struct PocketHazard : ArenaHazard {
  KIND(PocketHazard, ArenaHazard)
  void create() override { plan_next_copy(); }
  void touch(obj_player& player) override;

 protected:
  void fall_through_floor();  // a frame of a fall that nothing stops
};

// A bullet from the minigun
struct obj_zadivadazbullet : PocketHazard {
  KIND(obj_zadivadazbullet, PocketHazard)
  obj_zadivadazbullet();
  void step() override;
};

// The minigun once it is empty, and thrown away
struct obj_zadivadazminigun : PocketHazard {
  KIND(obj_zadivadazminigun, PocketHazard)
  obj_zadivadazminigun();
  void step() override;
};
