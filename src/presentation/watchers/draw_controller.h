#pragma once
// Draws every player and every enemy, and what lies between them. They only keep the fields by which they are drawn:
// pose, facing, palette, flash.

#include "engine/draw.h"
#include "frame/thing.h"

inline constexpr int depth_of_players = -7;  // also the depth of all else that obj_drawcontroller draws

struct obj_drawcontroller : Instance {
  KIND(obj_drawcontroller, Instance)
  double finisher_alpha = 0;  // how much a finishing blow darkens the room, 0 to 1
  double bricklap3y = 0, bricklap4y = 0;  // how far the falling stones of the late laps have come, in pixels

  void create() override;
  void room_start() override;
  void room_end() override;
  void step() override;
  void draw() override;
};

// Draws black around the room, as far as a view may look beyond it.
void draw_room_borders();

// For draw_enemies.cpp, too
inline const draw::Effect hit_flash = draw::flat(white);
bool is_in_picture(const Thing& thing);  // visible, and not far outside the view
