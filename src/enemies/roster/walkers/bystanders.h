#pragma once
// Two figures that never leave their place, and run no states.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// The clerk, who is no enemy. A strong move knocks him out, which adds one to the combo and pays no points.
struct obj_clerk : Instance {
  KIND(obj_clerk, Instance)
  TOUCHES(obj_player)
  void create() override;
  void room_start() override;
  void touch(obj_player& player);
};

// The grandpa. He punches every player who touches him, even one who still blinks after a hit. Only knights and ghosts
// can kill him.
struct obj_grandpa : obj_baddie {
  KIND(obj_grandpa, obj_baddie)
  TOUCHES(obj_player)
  void room_start() override { remove_if_beaten(); }
  void step() override;
  void touch(obj_player& player);
};
