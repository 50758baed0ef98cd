/*
 * Lays a sheet over the room whose alpha starts at 1.5, so it thins visibly only after about five
 * frames.
 */
#include "bosses/final/whitefade.h"

#include "engine/draw.h"

DEFINE_KIND(obj_zadivadaz_whitefade)

void obj_zadivadaz_whitefade::step() {
  whitefade -= deccel;
  if (reached(0, whitefade)) remove(*this);
}

void obj_zadivadaz_whitefade::draw() {
  draw::pen = {.alpha = whitefade};
  draw::rectangle(-200, -200, room_width() + 400, room_height() + 400);
}
