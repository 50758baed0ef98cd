#pragma once
#include "engine/world.h"

// The pointer, moved by the mouse or a pad. It also shows what a click would place in the room.
struct obj_editorcursor : Instance {
  KIND(obj_editorcursor, Instance)
  AnyRef hovered_object;
  void create() override { depth = -999; }
  void begin_step() override;
  void draw() override;
  void draw_screen() override;
};
