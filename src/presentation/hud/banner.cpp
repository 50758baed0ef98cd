// The banner with a room's name: it comes down as the room begins, and leaves after a moment.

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
  const bool is_in_tower_or_house = room.tower || room.letters.starts_with("streethouse");
  return is_in_tower_or_house && !room.nameless && !global.panic && !is_bossroom();
}

void name_room(std::string_view key) {
  global.roommessage = lang_get_value(key);
  make<obj_roomname>();
}

// A banner that is made without `name_room` may find no text.
void obj_roomname::create() {
  if (global.roommessage.empty()) global.roommessage = lang_get_value("room_unnamed");
}
void obj_roomname::room_start() {
  if (room_facts().menu) return;
  msg = global.roommessage;
  showtext = true;
  alarms[leaves] = 200;
}

void obj_roomname::step() {
  visible = hud_on() && has_banner();
  if (showtext && yi < shown_y) yi += 5;
  if (!showtext && yi > hidden_y) --yi;
}

void obj_roomname::draw_screen() {
  const double x = draw::width() / 2.0 + 20;
  draw::sprite(spr_roomname, 0, x, yi);
  draw::pen = {.font = lang_get_font("smallfont"), .align_x = draw::Align::centre};
  draw::text(x, yi, msg);
}
