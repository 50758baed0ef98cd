#pragma once
// The people of the tower, who run out with the player while the tower comes down. Each waits at his place as an
// obj_exitfollowercollect. When the player comes near, an obj_exitfollower takes that one's place and runs along.

#include "engine/fields.h"
#include "player/core/followers.h"

// A person who waits for the player, in pizza time only. The floor lies 46 pixels below.
struct obj_exitfollowercollect : Instance {
  KIND(obj_exitfollowercollect, Instance)
  FIELDS(walkspr, idlespr)
  Sprite walkspr, idlespr;  // unset: the person's own
  void create() override;
  void room_start() override;
  void step() override;
  void draw() override;

 private:
  void join();
};
// Each person's looks and voice are a row in exit_followers.cpp.
#define PERSON(name) struct name : obj_exitfollowercollect { KIND(name, obj_exitfollowercollect) };
PERSON(obj_vavevarfollower)    // the rider
PERSON(obj_stickfollower)      // the thin man
PERSON(obj_zurazifollower)     // the slime
PERSON(obj_fakepepfollower)    // the copy of the chef
PERSON(obj_noisefollower)      // the prankster
PERSON(obj_vigilantefollower)  // the gunslinger
PERSON(obj_mortfollower)       // the hen
PERSON(obj_dizirozadfollower)  // the painter
PERSON(obj_divovufollower)     // the janitor
#undef PERSON

// The slime at his place in the tower. He waits only if the player has not killed him before.
struct obj_zuraziexit : obj_exitfollowercollect {
  KIND(obj_zuraziexit, obj_exitfollowercollect)
  void room_start() override;
};

// A person who runs along.
struct obj_exitfollower : obj_followcharacter {
  KIND(obj_exitfollower, obj_followcharacter)
  Sprite spr_palette;  // of the person's clothes; unset: the picture's own colours
  int column = 0;      // of the palette; 0: the one that matches the player's clothes
  void end_step() override;
  void draw() override;
};
