#pragma once
// Things of earlier editions that change who the player is, and what he wears. A room may place them.

#include "engine/world.h"

struct obj_player;

// Turns the chef into the prankster, and everybody else into the chef.
struct obj_characterswitch : Instance {
  KIND(obj_characterswitch, Instance)
  TOUCHES(obj_player)
  obj_characterswitch();
  void touch(obj_player& player);
};

// Changes the outfit with each press of up.
struct obj_dresser : Instance {
  KIND(obj_dresser, Instance)
  obj_dresser();
  void step() override;
};

// A hat on the head of the first player, as long as `global.cowboyhat` is set.
struct obj_cowboyhat : Instance {
  KIND(obj_cowboyhat, Instance)
  obj_cowboyhat();
  void create() override;
  void step() override;
};
