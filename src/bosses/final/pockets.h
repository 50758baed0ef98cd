#pragma once
// What hurts the player in the round with the revolver. Beside the minigun here, the keeper of the clock has a
// television (television.h), the rider's rat (rat.h) and a castle (castle.h).

#include "bosses/floor/pickleyard.h"

// A thing that hurts the player, but not in a knight's armour
struct PocketHazard : ArenaHazard {
  KIND(PocketHazard, ArenaHazard)
  void create() override { leave_copies(); }
  void touch(obj_player& player) override;

 protected:
  void fall_through_floor();  // moves it for a frame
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
