#pragma once

#include "engine/world.h"

struct obj_player;

// A door in the tower that leads to the options, while the world goes on.
struct obj_optiondoor : Instance {
  KIND(obj_optiondoor, Instance)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};
