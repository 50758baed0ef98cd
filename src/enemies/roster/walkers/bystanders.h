#pragma once
// Two who stand where they stand, and have no states.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// No enemy at all: a strong move knocks him out, for one step of the combo and no points.
struct obj_clerk : Instance {
  KIND(obj_clerk, Instance)
  TOUCHES(obj_player)
  void create() override;
  void room_start() override;
  void touch(obj_player& player);
};

// Punches whoever touches him, also who still blinks from the last time. Only knights and ghosts get rid of him.
struct obj_grandpa : obj_baddie {
  KIND(obj_grandpa, obj_baddie)
  TOUCHES(obj_player)
  void room_start() override { stay_beaten(); }
  void step() override;
  void touch(obj_player& player);
};
