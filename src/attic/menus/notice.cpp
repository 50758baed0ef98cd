// A notice that the game is unfinished, before the old level select. Its text stands in the room.

#include "attic/menus/title.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/objects/passages/fade.h"

DEFINE_KIND(obj_tamberlydisclaimer)

void obj_tamberlydisclaimer::step() {
  constexpr double change = 0.015;  // of the darkness, a frame
  switch (stage) {
    case brightens:
      fade = std::max(fade - change, 0.0);
      if (fade > 0) return;
      stage = waits;
      alarms[wait_is_over] = 240;
      return;
    case waits: return;  // until the alarm
    case darkens:
      fade = std::min(fade + change, 1.0);
      if (fade == 1 && !exists<obj_fadeout>()) fade_players_to(room_named("rm_levelselect"), "A");
  }
}

void obj_tamberlydisclaimer::draw_screen() {
  draw::pen = {.colour = black, .alpha = fade};
  draw::rectangle(0, 0, draw::width(), draw::height());
}
