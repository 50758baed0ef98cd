#pragma once
// What sets one kind of enemy apart from the next, as far as it is a value: a row in roster/breeds.cpp.
// What a kind does that no other does stands in its own class.

#include "engine/world.h"

// Its pictures, by what it does. All of a kind have one collision box.
struct Looks {
  Sprite idlespr, walkspr, stunfallspr, scaredspr, turnspr, landspr, ragespr, spr_dead;
};

// Where it sees a player: nearer than `width` to either side, and not further up or down than `height`.
struct Sight {
  double width = 0, height = 0;
  bool ahead = false;  // not behind its back
  bool clear = false;  // nor behind a wall
};

// A throw, or a shot: what leaves it on which picture, and how.
struct Throw {
  int frame = 0;
  Sprite look;
  int reload = 0;  // frames
  const Kind* what = nullptr;
  double ahead = 0, above = 0, hsp = 0, vsp = 0;
  const char* sound = "event:/sfx/enemies/projectile";
  bool from_rest = true;  // not only while it walks
};

// The attack of its elite, in frames.
struct Rage {
  Sight sight;
  int again = 0;  // from the start of one to the next
  int length = 0;
};

// What its attack hurts with, as long as it is in one of these states. Without any: as long as it lives.
struct Blow {
  double ahead = 0, above = 0;
  int lasts[2] = {-1, -1};
};

struct Breed {
  const Kind* kind = nullptr;
  Looks looks;
  double hp = 1;
  double movespeed = 1;
  int faces = 1;       // -1: starts to the left
  Sprite spr_palette;  // unset: in its own colours

  Sight sight;  // within which it throws
  Throw throws;
  Rage rage;
  Blow blow;

  // Exceptions from what all others do, one a rule
  bool stops_to_turn = false;      // stands still for a look of its own
  bool shrugs_off_stomps = false;  // the player bounces, and that is all
  bool tumble_proof = false;       // who rolls into it does not kill it
  bool bump_proof = false;         // who runs into it does not knock it away
  bool spike_proof = false;
  bool bomb_proof = false;         // neither the bomb form's blast
  bool blast_proof = false;        // nor that of other bombs kills it
  bool armoured = false;           // with hit points left, no flying friend harms it
  bool ignores_taunts = false;
  bool stays_in_room = false;      // its own moves keep it there
};

const Breed& breed_of(const Kind& kind);  // its own row, or its parent's
