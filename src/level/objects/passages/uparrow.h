#pragma once
// The arrow above a player who may press up

#include "engine/world.h"

struct obj_player;

// The place where the arrow shows: in front of a door, a vehicle or somebody to talk to.
struct obj_uparrowhitbox : Instance {
  KIND(obj_uparrowhitbox, Instance)
  AnyRef ID;  // the thing that it covers, in the same shape
  void create() override { visible = false; }
  void step() override;
};
obj_uparrowhitbox& scr_create_uparrowhitbox(const Instance& thing);

// The arrow itself. The player makes one where he may press up (player/core/step.cpp), and it follows him until
// he may no longer.
struct obj_uparrow : Instance {
  KIND(obj_uparrow, Instance)
  Ref<obj_player> playerid;
  void create() override;
  void step() override;
};
