#include "frame/solids.h"

#include "sprites.h"

DEFINE_KIND(obj_mach3solid)
DEFINE_KIND(obj_climbablewall)
DEFINE_KIND(obj_solid)
DEFINE_KIND(obj_slope)
DEFINE_KIND(obj_platform)
DEFINE_KIND(Lift)

// Solids are seen only in the debug console's collision view. The room's tiles show the ground.
static void hide(Thing& thing, Sprite sprite) {
  thing.sprite = sprite;
  thing.frame_speed = 0;
  thing.visible = false;
}

obj_solid::obj_solid() { hide(*this, spr_solid); }
obj_slope::obj_slope() { hide(*this, spr_slope); }
obj_platform::obj_platform() { hide(*this, spr_platform); }

bool scr_solid_line(const Instance& from, const Instance& target) {
  const Point here{from.x, from.y}, there{target.x, target.y};
  return any_on_line(here, there, obj_solid::kind, &from) || any_on_line(here, there, obj_slope::kind, &from);
}
