// The arenas of the tower's guards: whom the controller announces, and how long the bars are.

#include "rooms/current/bosses.h"

#include "bosses/floor/cards.h"
#include "bosses/floor/controller.h"
#include "engine/app.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

struct Arena {
  const char* room;
  const char* gate;  // whose key lies here at the end: its section in the save
  Sprite portrait, title, pip;
  int capacity;
  PipGrid grid;
};
static const Arena arenas[] = {
    {.room = "boss_dizirozad",
     .gate = "w1radav",
     .portrait = spr_vs_portrait_dizirozad,
     .title = spr_vs_title_dizirozad,
     .pip = spr_pip_dizirozad,
     .capacity = 20,
     .grid = {.rowmax = 2, .columnmax = 5, .x = 712}},
    {.room = "boss_vigilante",
     .gate = "w2radav",
     .portrait = spr_vs_portrait_vigilante,
     .title = spr_vs_title_vigilante,
     .pip = spr_pip_vigilante,
     .capacity = 20,
     .grid = {.rowmax = 3, .columnmax = 3, .x = 787}},
    {.room = "boss_noise",
     .gate = "w3radav",
     .portrait = spr_vs_portrait_noise,
     .title = spr_vs_title_noise,
     .pip = spr_pip_noise,
     .capacity = 16,
     .grid = {.rowmax = 2, .columnmax = 4, .x = 762}},
    {.room = "boss_fakepep",
     .gate = "w4radav",
     .portrait = spr_vs_portrait_fakepep,
     .title = spr_vs_title_fakepep,
     .pip = spr_pip_fakepep,
     .capacity = 10,
     .grid = {.rowmax = 2, .columnmax = 3, .x = 812}},
};

// The copy's face is no surprise a second time.
static bool is_first_sight_of_copy() {
  Ini& save = savesystem().ini_str;
  if (current_room() != "boss_fakepep" || save.flag("Game", "fakepepportrait")) return false;
  save.set("Game", "fakepepportrait", 1);
  return true;
}

static void made_in_arena(Instance& thing, int) {
  const auto arena = std::ranges::find(arenas, current_room().name(), &Arena::room);
  if (auto* spot = thing.as<obj_bosskeyspawn>()) spot->save = arena->gate;
  if (auto* fight = thing.as<obj_bosscontroller>()) {
    fight->bossspr = arena->portrait;
    fight->vstitle = arena->title;
    fight->boss_hpsprite = arena->pip;
    fight->boss_maxhp = arena->capacity;
    fight->boss_grid = arena->grid;
    if (!is_first_sight_of_copy()) return;
    fight->bossspr = spr_vs_portrait_fakepepintro;
    fight->vstitle = spr_vs_title_fakepepintro;
  }
}

static void enter_island() { global.roommessage = lang_get_value("room_island"); }

static void start_fight() {
  enter_island();
  app::set_caption(lang_get_value(concat("caption_", current_room())));
}

// Who has reached the larder has beaten the copy.
static void enter_larder() {
  enter_island();
  notification_push(Notice::boss_beaten, {room_named("boss_fakepep")});
}

std::vector<RoomScripts> boss_scripts() {
  std::vector<RoomScripts> scripts{{"boss_fakepephallway", enter_island}, {"boss_fakepepkey", enter_larder}};
  for (const Arena& arena : arenas) scripts.push_back({arena.room, start_fight, made_in_arena});
  return scripts;
}
