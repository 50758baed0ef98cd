#pragma once
// What sets one kind of enemy apart from the next, as far as it is a value: a row in roster/breeds.cpp.
// What a kind does that no other does stands in its own class.

#include "engine/world.h"

// Its pictures, by what it does. All of a kind have one collision box.
struct Looks {
  Sprite idlespr, walkspr, stunfallspr, scaredspr, turnspr, landspr, ragespr, spr_dead;
};

struct Breed {
  const Kind* kind = nullptr;
  Looks looks;
  double hp = 1;
  double movespeed = 1;
  int faces = 1;       // -1: starts to the left
  Sprite spr_palette;  // unset: in its own colours

  // Exceptions from what all others do, one a rule
  bool stops_to_turn = false;      // stands still for a look of its own
  bool shrugs_off_stomps = false;  // the player bounces, and that is all
  bool tumble_proof = false;       // who rolls into it does not kill it
  bool bump_proof = false;         // who runs into it does not knock it away
  bool spike_proof = false;
  bool ignores_taunts = false;
  bool stays_in_room = false;      // its own moves keep it there
};

const Breed& breed_of(const Kind& kind);  // its own row, or its parent's
