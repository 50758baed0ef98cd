#pragma once
// What has been spilt: sticky, wet and dirty floors, placed in the cell above the ground, and cheese that drips.

#include "level/objects/strip.h"
#include "player/core/player.h"

// Sticky cheese. It slows jumps, and ends a run up a wall.
struct obj_stickycheese : Strip {
  KIND(obj_stickycheese, Strip)
  TOUCHES(obj_player)
  enum Alarms { stepped };  // runs after the sound of a step, until the next one may sound
  obj_stickycheese();
  void touch(obj_player& player);
};

// A wet floor. A player who touches it slips.
struct obj_wetfloor : Strip {
  KIND(obj_wetfloor, Strip)
  TOUCHES(obj_player)
  obj_wetfloor();
  void touch(obj_player& player);
};

// Squelching dirt. To crouch in it for ten seconds counts for an achievement.
struct obj_poodebris : Strip {
  KIND(obj_poodebris, Strip)
  TOUCHES(obj_player)
  obj_poodebris();
  void step() override;
  void touch(obj_player& player);

 private:
  int standbuffer = 0;  // frames for which the player has crouched in it
};

// Drips a blob of cheese in each round of its animation.
struct obj_cheesemaker : Instance {
  KIND(obj_cheesemaker, Instance)
  obj_cheesemaker();
  void step() override;

 private:
  bool madecheese = false;  // has dripped in this round
};
// Turns a player whom it hits into cheese.
struct obj_cheeseblob : Thing {
  KIND(obj_cheeseblob, Thing)
  TOUCHES(obj_player)
  obj_cheeseblob();
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;
};
