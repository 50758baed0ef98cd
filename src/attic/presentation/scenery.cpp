#include "attic/presentation/scenery.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_lightsource_expand)
DEFINE_KIND(obj_world5dara)
DEFINE_KIND(obj_text)
DEFINE_KIND(obj_creditimages)
DEFINE_KIND(obj_pizzacustomer)

void obj_lightsource_expand::step() { distance = Approach(distance, 0, accel); }

void obj_world5dara::create() {
  sprite = spr_world5dara;
  depth = 400;
}

// The pillar falls only in pizza time, and only once a run.
void obj_world5dara::room_start() {
  if (!global.panic) return destroy(*this);
  const bool is_first_visit = global.saveroom.add(id());
  if (!is_first_visit) return destroy(*this);
  layer("Backgrounds_still2").visible = false;
  if (const Layer* sky = layer_named("Backgrounds_still1")) depth = sky->depth - 0.5;  // just in front of it
}

void obj_world5dara::step() {
  speed = Approach(speed, 5, 0.05);
  drop += speed;
  const Layer& sky = layer("Backgrounds_still1");  // which moves with the view
  x = sky.x;
  y = sky.y + drop;
  if (drop > 3000) destroy(*this);  // far below the picture
}

void obj_text::draw() {
  draw::pen.font = lang_get_font(font);
  draw::pen.colour = textcolor;
  draw::pen.align_x = static_cast<draw::Align>(std::clamp(xorigin, 0, 2));
  draw::pen.align_y = static_cast<draw::Align>(std::clamp(yorigin, 0, 2));
  draw::text(x, y, text);
}

obj_creditimages::obj_creditimages() {
  sprite = spr_creditimages;
  frame_speed = 0;
}

obj_pizzacustomer::obj_pizzacustomer() {
  sprite = spr_pizzacustomer;
  frame_speed = 0.35;
}

void obj_pizzacustomer::step() {
  if (grounded) hsp = 0;
  scr_collide();
}
