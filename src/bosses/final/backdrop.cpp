/*
 * Draws rainbow bands over the whole room and sends televisions across it. The spawner's alarm
 * makes each one beyond the left side and sets itself again, and a television removes itself once
 * it is past the right side.
 */
#include "bosses/final/backdrop.h"

#include "engine/draw.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "presentation/scenery/layer_effects.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizazboss_p2background)
DEFINE_KIND(obj_zadivadazTVspawner)
DEFINE_KIND(obj_zadivadazTV_bg)

void obj_zerodizazboss_p2background::draw() {
  constexpr int band = 12, first_band = -8 * band, beyond_room = 100;  // pixels
  const double turn = frame_clock.ms() / 10'000;  // the colours come round every ten seconds
  for (int top = first_band; top < room_height() + beyond_room; top += band) {
    // The offset grows by 1 over a screen's height, so one screen shows a full round of colours.
    draw::pen = {.colour = rainbow(turn + static_cast<double>(top) / screen_height), .alpha = 0.1};
    draw::rectangle(-beyond_room, top, room_width() + 2 * beyond_room, band);
  }
  draw::pen = {};
}

void obj_zadivadazTVspawner::alarm(int) {
  constexpr int left_of_room = -244, highest = -50, lowest = 224;  // places
  auto& television = make<obj_zadivadazTV_bg>(left_of_room, chance_of_looks.whole(highest, lowest));
  television.spd = 1.5;
  television.frame = chance_of_looks.whole(0, television.frames() - 1);
  // At 1.5 pixels a frame, the next television follows about 750 pixels behind.
  alarms[next_television] = 500;
}

obj_zadivadazTV_bg::obj_zadivadazTV_bg() {
  sprite = spr_bg_television;
  frame_speed = 0.35;
  depth = 200;
}

void obj_zadivadazTV_bg::step() {
  x += spd;
  if (x > room_width() + 250) remove(*this);
}
