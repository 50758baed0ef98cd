#include "menus/title.h"

#include "engine/draw.h"
#include "engine/input.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/fade.h"
#include "player/core/player.h"

DEFINE_KIND(obj_mainmenu)
DEFINE_KIND(obj_mainmenuselect)

void obj_mainmenu::step() {
  if (chosen) return;
  currentselect = std::clamp(currentselect + input::pressed(key::down) - input::pressed(key::up), 0, 2);
  if (!input::pressed('Z') && !input::pressed(key::space) && !input::pressed(key::enter)) return;
  chosen = true;
  global.currentsavefile = currentselect + 1;
  for (auto& player : all<obj_player>()) {
    player.targetRoom = room_named("hub_loadingscreen");
    player.targetDoor = "A";
  }
  make<obj_fadeout>();
  gamesave_async_load();
}

void obj_mainmenu::draw_screen() {
  const double percentage[] = {global.percentage_1, global.percentage_2, global.percentage_3};
  draw::pen.align_x = draw::Align::centre;
  for (int i = 0; i < 3; ++i) {
    draw::pen.alpha = i == currentselect ? 1 : 0.5;
    draw::text(draw::width() / 2.0, 180 + 80 * i, concat(i == currentselect ? "> " : "", i + 1, ". ", percentage[i], " %"), 3);
  }
}
