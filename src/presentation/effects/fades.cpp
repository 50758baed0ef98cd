// Colours that cover the whole room for a moment.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"

DEFINE_KIND(obj_genericfade)
DEFINE_KIND(obj_zadivadaz_whitefade)

void obj_genericfade::step() {
  if (fadein) {
    fade = Approach(fade, maxfade, accel);
    fadein = fade != maxfade;
    return;
  }
  fade = Approach(fade, 0, deccel);
  if (fade == 0) destroy(*this);
}
void obj_genericfade::draw() {
  draw::pen.colour = color;
  draw::pen.alpha = fade;
  draw::rectangle(-100, -100, room_width() + 200, room_height() + 200);
}

void obj_zadivadaz_whitefade::step() {
  whitefade -= deccel;
  if (sunk_to(whitefade, 0)) remove(*this);
}
void obj_zadivadaz_whitefade::draw() {
  draw::pen = {.alpha = whitefade};
  draw::rectangle(-200, -200, room_width() + 400, room_height() + 400);
}
