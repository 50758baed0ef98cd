#include "level/objects/passages/uparrow.h"

#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_uparrowhitbox)
DEFINE_KIND(obj_uparrow)

void obj_uparrowhitbox::step() {
  if (!ID.exists()) return remove(*this);
  const Instance* thing = ID.get();
  x = thing->x;
  y = thing->y;
  scale_x = thing->scale_x;
  scale_y = thing->scale_y;
  sprite = thing->sprite;
  mask = thing->mask;
}

obj_uparrowhitbox& scr_create_uparrowhitbox(const Instance& thing) {
  auto& hitbox = make<obj_uparrowhitbox>(thing.x, thing.y);
  hitbox.ID = thing;
  return hitbox;
}

void obj_uparrow::create() {
  sprite = spr_uparrow;
  frame_speed = 0.35;
  depth = -10;
}

void obj_uparrow::step() {
  const bool may_press_up = playerid && playerid->grounded && playerid->state == playerid->plain_state();
  if (!may_press_up || !playerid->touching<obj_uparrowhitbox>()) return remove(*this);
  constexpr int above_player = 50;  // pixels
  x = playerid->x;
  y = playerid->y - above_player;
}
