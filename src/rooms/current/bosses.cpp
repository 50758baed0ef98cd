// The rooms of the bosses: the pictures that announce each fight, the bars of health, and the tower's roof.

#include <utility>

#include "bosses/fight/boss_key.h"
#include "bosses/fight/controller.h"
#include "engine/app.h"
#include "frame/added_rows.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

// ---- The arenas --------------------------------------------------------------------------------

struct Arena {
  const char* room;
  const char* key = nullptr;  // section of the save for the key that the boss leaves behind; null: none
  Sprite portrait, title, pip;  // of the boss; a pip is one point of his health
  Sprite hero = spr_vs_portrait_player, backdrop = spr_vs_flames;  // the player's portrait, and what is behind
  int capacity;  // pips of a full bar
  PipGrid grid;  // where they are drawn
};

static const Arena& arena_here() {
  static const Arena arenas[] = {
      {.room = "boss_dizirozad",
       .key = "w1radav",
       .portrait = spr_vs_portrait_dizirozad,
       .title = spr_vs_title_dizirozad,
       .pip = spr_pip_dizirozad,
       .hero = spr_vs_portrait_player_dizirozad,
       .backdrop = spr_vs_paint,
       .capacity = 20,
       .grid = {.rows = 2, .columns = 5, .x = 712}},
      {.room = "boss_vigilante",
       .key = "w2radav",
       .portrait = spr_vs_portrait_vigilante,
       .title = spr_vs_title_vigilante,
       .pip = spr_pip_vigilante,
       .hero = spr_vs_portrait_player_vigilante,
       .backdrop = spr_vs_poncho,
       .capacity = 20,
       .grid = {.rows = 3, .columns = 3, .x = 787}},
      {.room = "boss_noise",
       .key = "w3radav",
       .portrait = spr_vs_portrait_noise,
       .title = spr_vs_title_noise,
       .pip = spr_pip_noise,
       .hero = spr_vs_portrait_player_noise,
       .backdrop = spr_vs_motley,
       .capacity = 16,
       .grid = {.rows = 2, .columns = 4, .x = 762}},
      {.room = "boss_fakepep",
       .key = "w4radav",
       .portrait = spr_vs_portrait_fakepep,
       .title = spr_vs_title_fakepep,
       .pip = spr_pip_fakepep,
       .hero = spr_vs_portrait_player_fakepep,
       .backdrop = spr_vs_dough,
       .capacity = 10,
       .grid = {.rows = 2, .columns = 3, .x = 812}},
      {.room = "boss_fakepepOLD",  // an earlier plan of the copy's fight
       .portrait = spr_vs_portrait_fakepep,
       .title = spr_vs_title_fakepep,
       .pip = spr_pip_fakepep,
       .capacity = 8,
       .grid = {.rows = 2, .columns = 4, .x = 762}},
      {.room = "boss_zerodizaz",
       .portrait = spr_vs_portrait_final,
       .title = sprite_named("spr_vs_title_final"),
       .pip = spr_pip_clock,
       .capacity = 16,
       .grid = {.rows = 2, .columns = 4, .x = 762}},
  };
  return *std::ranges::find(arenas, current_room().name(), &Arena::room);
}

static void announce(obj_bosscontroller& fight, const Arena& arena) {
  fight.bossspr = arena.portrait;
  fight.vstitle = arena.title;
  fight.playerspr = arena.hero;
  fight.backdrop = arena.backdrop;
  fight.boss_hpsprite = arena.pip;
  fight.boss_maxhp = arena.capacity;
  fight.boss_grid = arena.grid;
}

// Called for each thing that the room's file places.
static void made_in_arena(Instance& thing, int /*object*/) {
  const Arena& arena = arena_here();
  if (auto* spot = thing.as<obj_bosskeyspawn>(); spot && arena.key) spot->save = arena.key;
  if (auto* fight = thing.as<obj_bosscontroller>()) announce(*fight, arena);
}

// The first time, the pictures do not give the copy away.
static void made_in_copys_arena(Instance& thing, int object) {
  made_in_arena(thing, object);
  auto* fight = thing.as<obj_bosscontroller>();
  Ini& save = savesystem().ini_str;
  if (!fight || save.flag("Game", "fakepepportrait")) return;
  save.set("Game", "fakepepportrait", 1);
  fight->bossspr = spr_vs_portrait_fakepepintro;
  fight->vstitle = spr_vs_title_fakepepintro;
}

static void show_caption() { app::set_caption(lang_get_value(concat("caption_", current_room()))); }

// The larder lies behind the copy's arena: a player who gets there has beaten him.
static void enter_larder() { notification_push(Notice::boss_beaten, {room_named("boss_fakepep")}); }

// ---- The tower's roof --------------------------------------------------------------------------

// Notes in `lastfight` that the player has come to the roof. Returns whether he was elsewhere before: in another fight,
// or in another save file.
static bool note_fight_on_roof() {
  const std::string fight = concat("roof ", global.currentsavefile);
  return std::exchange(global.lastfight, fight) != fight;
}

// The roof has a plain door, so its start script does what a boss's gate does elsewhere. A player who loses lands on
// the mattress outside the tower.
static void climb_roof() {
  show_caption();
  global.leveltorestart = current_room();
  global.level_minutes = global.level_seconds = 0;
  const bool is_first_try = note_fight_on_roof();
  // The versus cards are shown once, not at every try.
  if (is_first_try && previous_room() == "tower_outside") global.bossintro = false;
  constexpr Point mattress{522, 2328};
  for (auto& player : all<obj_player>()) {
    player.backtohubroom = room_named("tower_outside");
    player.backtohubstartx = mattress.x;
    player.backtohubstarty = mattress.y;
  }
}

static void lie_among_ruins(obj_player1& player) {
  player.tauntstoredstate = states::normal;
  player.landAnim = true;
  player.state = states::animation;
  player.buffer = 100;  // frames for which he lies there
  player.show(player.spr_slipbanan2);
  player.frame = player.frames() - 1;
  player.frame_speed = 0.35;
}

// The player has the last key before he gets up.
static void fall_through_roof() {
  show_caption();
  notification_push(Notice::boss_beaten);
  savesystem().ini_str.set("w5radav", "bosskey", 1);
  gamesave_async_save();
  global.leveltorestart = room_named("tower_finalhallway");
  if (auto* player = first<obj_player1>()) lie_among_ruins(*player);
}

// ---- The rooms' scripts ------------------------------------------------------------------------

static const AddedRows<RoomScripts> boss_scripts = {
    {"boss_dizirozad", show_caption, made_in_arena},
    {"boss_vigilante", show_caption, made_in_arena},
    {"boss_noise", show_caption, made_in_arena},
    {"boss_fakepep", show_caption, made_in_copys_arena},
    {"boss_fakepepkey", enter_larder},
    {"boss_fakepepOLD", show_caption, made_in_arena},
    {"boss_zerodizaz", climb_roof, made_in_arena},
    {"boss_zerodizazhub", fall_through_roof},
};
