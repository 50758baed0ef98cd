// The banner with a room's name

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "global.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_roomname)

static bool has_banner() {
  const RoomFacts& room = room_facts();
  const std::string& name = room.letters;
  if (!name.starts_with("tower") && !name.starts_with("streethouse")) return false;
  for (const char* silent : {"towertutorial", "towerup", "towersoundtest", "towersoundtestlevel"})
    if (name == silent) return false;
  return !global.panic && !is_bossroom();
}

void name_room(std::string_view key) {
  global.roommessage = lang_get_value(key);
  make<obj_roomname>();
}

void obj_roomname::create() {
  if (global.roommessage.empty()) global.roommessage = lang_get_value("room_unnamed");
}
void obj_roomname::room_start() {
  if (room_facts().menu) return;
  msg = global.roommessage;
  showtext = true;
  alarms[0] = 200;  // then the banner goes
}
void obj_roomname::alarm(int) { showtext = false; }

void obj_roomname::step() {
  visible = hud_on() && has_banner();
  if (showtext && yi < shown_y) yi += 5;
  if (!showtext && yi > hidden_y) --yi;
}

void obj_roomname::draw_screen() {
  const double x = (draw::width() + 40) / 2.0;  // 20 pixels to the right of the middle
  draw::sprite(spr_roomname, 0, x, yi);
  draw::pen.font = lang_get_font("smallfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::top;
  draw::text(x, yi, msg);
}
