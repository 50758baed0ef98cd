#pragma once
// Draws every player and every enemy. They draw nothing themselves; they only keep the fields by which
// they are drawn: pose, facing, palette, flash.

#include "engine/world.h"

struct obj_drawcontroller : Instance {
  KIND(obj_drawcontroller, Instance)
  void create() override;
  void draw() override;
};
