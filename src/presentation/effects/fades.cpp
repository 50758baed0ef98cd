// Colours that cover the whole room for a moment.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"

DEFINE_KIND(obj_genericfade)
DEFINE_KIND(obj_zadivadaz_whitefade)

// Covers the room, and so many pixels around it, in case the view shows what lies beyond.
static void cover_room(double margin) {
  draw::rectangle(-margin, -margin, room_width() + 2 * margin, room_height() + 2 * margin);
}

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
  cover_room(100);
}

void obj_zadivadaz_whitefade::step() {
  whitefade -= deccel;
  if (sunk_to(whitefade, 0)) remove(*this);
}
void obj_zadivadaz_whitefade::draw() {
  draw::pen = {.alpha = whitefade};
  cover_room(200);
}
