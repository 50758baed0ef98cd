#include "level/objects/toys/visitors.h"

#include "engine/draw.h"
#include "global.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_ufoexterior)
DEFINE_KIND(obj_alienbyebye)
DEFINE_KIND(obj_alienpickup)

obj_ufoexterior::obj_ufoexterior() {
  sprite = spr_ufoexterior;
  frame_speed = 0.35;
  depth = 10;
}

void obj_ufoexterior::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void obj_ufoexterior::step() {
  if (vsp == 0) sound_event_one_shot_3d("event:/sfx/misc/ufo", x, y);  // as it takes off
  y += vsp;
  vsp -= 0.25;
  ++blur_effect;
  if (blur_effect % 3 == 0) create_blur_afterimage(x, y, sprite, frame, scale_x);
  if (y >= -400) return;  // not gone yet
  make<obj_alienbyebye>(500, 154);  // a place in the picture of the sky
  global.saveroom.add(id());
  global.escaperoom.add(id());  // a new lap brings the saucer back
  remove(*this);
}

obj_alienbyebye::obj_alienbyebye() {
  sprite = spr_alienbyebye;
  frame_speed = 0.1;
  depth = 200;
}

// The alien's place is one in the picture of the sky, which moves along with the view.
void obj_alienbyebye::draw() {
  const Layer* sky = layer_named("Backgrounds_still1");
  draw::sprite(sprite, frame, x + (sky ? sky->x : view.x), y + (sky ? sky->y : view.y));
}

obj_alienpickup::obj_alienpickup() { sprite = spr_alienpickup; }

void obj_alienpickup::touched_by(obj_player&) {
  if (!content) return;
  global.saveroom.add(id());
  remove(*this);
  make(*content, x, y);
}
