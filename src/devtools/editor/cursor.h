#pragma once
#include "engine/world.h"

// The pointer, which mouse or pad moves over the screen. It also shows in the room what a click would place.
struct obj_editorcursor : Instance {
  KIND(obj_editorcursor, Instance)
  AnyRef hovered_object;
  void create() override { depth = -999; }
  void begin_step() override;
  void draw() override;
  void draw_screen() override;
};
