#pragma once
// What others know of a throw: the reach of its blow.

#include "engine/world.h"

struct obj_player;

// The place in front of the player that his finishing blow strikes: with the fists, despite the name. What breaks or
// flies off when it is struck looks for this.
struct obj_swordhitbox : Instance {
  KIND(obj_swordhitbox, Instance)
  Ref<obj_player> playerid;
  obj_swordhitbox() { visible = false; }
  void create() override;
  void step() override;
};
