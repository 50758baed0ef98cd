#pragma once

#include "engine/world.h"

// Lies over a thing that is used by pressing up, and has its shape: there the player is shown an arrow.
struct obj_uparrowhitbox : Instance {
  KIND(obj_uparrowhitbox, Instance)
  AnyRef ID;  // the thing
  void create() override { visible = false; }
  void step() override;
};
obj_uparrowhitbox& scr_create_uparrowhitbox(const Instance& thing);
