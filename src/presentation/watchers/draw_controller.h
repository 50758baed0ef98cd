#pragma once
// Draws every player and every enemy, and what lies between them, in a fixed order.

#include "engine/world.h"

struct obj_drawcontroller : Instance {
  KIND(obj_drawcontroller, Instance)
  void create() override;
  void room_start() override;
  void room_end() override;
  void step() override;
  void draw() override;

 private:
  double finisher_alpha = 0;              // how much a super attack darkens the room, 0 to 1
  double bricklap3y = 0, bricklap4y = 0;  // how far the falling stones of the late laps have come, in pixels
};

// Draws black around the room, as far as a view may look beyond it.
void draw_room_borders();
