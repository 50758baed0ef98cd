#pragma once

#include "engine/world.h"

struct obj_player;

// A door in the tower that opens the options. The world goes on meanwhile.
struct obj_optiondoor : Instance {
  KIND(obj_optiondoor, Instance)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};
