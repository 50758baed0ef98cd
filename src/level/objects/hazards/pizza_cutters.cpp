#include "level/objects/hazards/pizza_cutters.h"

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzacutter1)
DEFINE_KIND(obj_pizzacutterthwomp1)
DEFINE_KIND(obj_pizzacutter2)

obj_pizzacutter1::obj_pizzacutter1() {
  sprite = spr_pizzacutter1;
  depth = -2;
}
void obj_pizzacutter1::step() {
  if (is_editor(current_room())) return;  // there it stands still
  angle = cycle(angle + spinspeed, 0, 360);
}

obj_pizzacutterthwomp1::obj_pizzacutterthwomp1() {
  sprite = spr_pizzacutterthwomp1;
  grav = 0;
}

// Finds the ceiling, out of which the rod comes. `draw` leaves out what is above it.
void obj_pizzacutterthwomp1::room_start() {
  const double top_of_rod = y - sprite->origin_y;
  double highest = y;  // at which the carrier still fits under the ceiling
  while (highest > top_of_rod && !scr_solid(x, highest - 1)) --highest;
  ceiling = highest + (box().top - y);
}

void obj_pizzacutterthwomp1::step() {
  constexpr int travel = 40;  // pixels
  if (y <= start_y) vsp = 1;
  if (y >= start_y + travel) vsp = -1;
  scr_collide();
}

void obj_pizzacutterthwomp1::draw() {
  const double top = y - sprite->origin_y;
  const double hidden = std::max(ceiling - top, 0.0);
  draw::sprite_part(sprite, 0, 0, hidden, sprite->width, sprite->height - hidden, x - sprite->origin_x, top + hidden);
}

obj_pizzacutter2::obj_pizzacutter2() {
  sprite = spr_pizzacutter2;
  frame_speed = 0.35;
  depth = -3;
}

void obj_pizzacutter2::step() {
  if (const auto* hub = touching<obj_pizzacutter1>()) angle = hub->angle;
  if (const auto* carrier = touching<obj_pizzacutterthwomp1>()) {
    x = carrier->x;
    y = carrier->y + 120;  // the lower end of the carrier
  }
}
