#include "level/cycle/finds/pumpkin.h"

#include "engine/draw.h"
#include "frame/holidays.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_pumpkin)
DEFINE_KIND(obj_pumpkineffect)
DEFINE_KIND(obj_pumpkinviewer)

// ---- In a level --------------------------------------------------------------------------------

obj_pumpkin::obj_pumpkin() { sprite = spr_pumpkin; }

// The pumpkin's key in the save: the room's name, with " 2" for the second one in a room. Counts them in the room
// file, because found pumpkins are missing in the room itself.
static std::string key_of(const obj_pumpkin& pumpkin) {
  int number = 0;
  for (const Placed& placed : load_room(current_room())->placed) {
    if (placed.kind != &obj_pumpkin::kind) continue;
    ++number;
    if (placed.x == pumpkin.x && placed.y == pumpkin.y) break;
  }
  return number > 1 ? concat(current_room(), " ", number) : current_room().name();
}

static bool is_saved(const std::string& key) { return savesystem().ini_str.flag("halloween", key); }

void obj_pumpkin::room_start() {
  if (!is_holiday(holidays::halloween) || global.saveroom.holds(id())) return remove(*this);
  key = key_of(*this);
  if (is_saved(key)) alpha = 0.5;  // was found in an earlier run
}

void obj_pumpkin::step() {
  const auto* player = first<obj_player1>();
  if (player && box_distance(*this, *player) <= soundradius) hush_music();
}

static int pumpkins_found() {
  return std::clamp(savesystem().ini_str.whole("halloween", "pumpkincount"), 0, pumpkins_of_game);
}

static void save_find(const std::string& key) {
  Ini& save = savesystem().ini_str;
  save.set("halloween", key, 1);
  save.set("halloween", "pumpkincount", std::min(pumpkins_found() + 1, pumpkins_of_game));
  gamesave_async_save();
}

static void tell_pumpkins_found() {
  const int count = pumpkins_found();
  create_transformation_tip(
      embed_value_string(lang_get_value(count == 1 ? "pumpkin_text1" : "pumpkin_text2"), {count}));
}

void obj_pumpkin::touched_by(obj_player&) {
  global.saveroom.add(id());
  make<obj_pumpkineffect>(x - view.x, y - view.y);  // a place on the screen
  if (!is_saved(key)) {
    save_find(key);
    tell_pumpkins_found();
  }
  notification_push(Notice::pumpkin_touched, {pumpkins_found()});
  // In a pumpkin run the screen shows how many are left.
  for (auto& display : all<obj_pumpkincounter>()) display.counter = std::max(display.counter - 1, 0);
  remove(*this);
}

// ---- Flying up the screen ----------------------------------------------------------------------

void obj_pumpkineffect::create() {
  persistent = true;
  sprite = spr_pumpkin_large;
  scale_x = scale_y = 1 / 3.0;  // as large as the pumpkin that was touched
  frame_speed = 0.35;
  depth = -200;
  alarms[disappears] = 100;
}

void obj_pumpkineffect::step() {
  x += (draw::width() / 2.0 - x) / 10;
  y += (draw::height() / 2.0 - y) / 10;
  scale_x = scale_y = Approach(scale_x, 1, 0.05 / 3);
  // The player can be seen through it. It fades for the last half second.
  alpha = std::min(alarms[disappears].left() / 30.0, 1.0) / 2;
  snd.sound_while(true, view.x + x, view.y + y);
}

void obj_pumpkineffect::draw_screen() {
  draw::sprite(sprite, frame, x, y, {.scale_x = scale_x, .scale_y = scale_y, .alpha = alpha});
}

// ---- In the tower ------------------------------------------------------------------------------

obj_pumpkinviewer::obj_pumpkinviewer() {
  sprite = spr_pumpkinviewer;
  frame_speed = 0.35;
  depth = 50;
}

void obj_pumpkinviewer::room_start() {
  const bool found = pumpkinroom && is_saved(pumpkinroom.name());
  if (!is_holiday(holidays::halloween) || global.panic || !found) remove(*this);
}
