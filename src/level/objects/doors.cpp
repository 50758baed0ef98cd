/*
 * Defines the kinds of the ways out, and keeps an arrow's hitbox laid over its thing. The hitbox
 * copies place, scale, sprite and mask in each step, and goes when the thing does.
 */
#include "level/objects/doors.h"

DEFINE_KIND(Passage)
DEFINE_KIND(obj_door)
DEFINE_KIND(obj_hallway)
DEFINE_KIND(obj_verticalhallway)
DEFINE_KIND(obj_boxofpizza)
DEFINE_KIND(obj_uparrowhitbox)
DEFINE_KIND(obj_uparrow)

void obj_uparrowhitbox::step() {
  const Instance* thing = ID.get();
  if (!ID.exists()) return remove(*this);
  x = thing->x, y = thing->y;
  scale_x = thing->scale_x, scale_y = thing->scale_y;
  sprite = thing->sprite, mask = thing->mask;
}

// Gives only the place at once; the shape follows in the hitbox's first step.
obj_uparrowhitbox& scr_create_uparrowhitbox(const Instance& thing) {
  auto& hitbox = make<obj_uparrowhitbox>(thing.x, thing.y);
  hitbox.ID = thing;
  return hitbox;
}
