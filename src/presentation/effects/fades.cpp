// Colours that cover the view for a moment.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"

DEFINE_KIND(obj_genericfade)
DEFINE_KIND(obj_zadivadaz_whitefade)

void obj_genericfade::step() {
  if (fadein) {
    fade = Approach(fade, maxfade, accel);
    // Relies on `Approach` landing exactly on its target. With the default `fade` equal to
    // `maxfade`, the first step already ends the rise.
    fadein = fade != maxfade;
    return;
  }
  fade = Approach(fade, 0, deccel);
  if (fade == 0) destroy(*this);
}
void obj_genericfade::draw() { draw::cover_view(color, fade); }

void obj_zadivadaz_whitefade::step() {
  // Starting from 1.5, it takes about five frames to fall to 1 and about ten more to vanish.
  whitefade -= deccel;
  if (sunk_to(whitefade, 0)) remove(*this);
}
void obj_zadivadaz_whitefade::draw() { draw::cover_view(white, whitefade); }
