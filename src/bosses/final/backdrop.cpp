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
  constexpr int band = 12;  // pixels
  for (int top = -96; top < room_height() + 100; top += band) {
    draw::pen = {.colour = rainbow(frame_clock.ms() / 10'000 + static_cast<double>(top) / screen_height), .alpha = 0.1};
    draw::rectangle(-100, top, room_width() + 200, band);
  }
  draw::pen = {};
}

void obj_zadivadazTVspawner::alarm(int) {
  auto& television = make<obj_zadivadazTV_bg>(-244, chance_of_looks.whole(-50, 224));
  television.spd = 1.5;
  television.frame = chance_of_looks.whole(0, television.frames() - 1);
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
