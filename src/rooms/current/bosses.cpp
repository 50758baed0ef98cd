// The bosses' arenas: the pictures that announce each fight, and the bars of health.

#include "rooms/current/bosses.h"

#include "bosses/fight/boss_key.h"
#include "bosses/fight/controller.h"
#include "engine/app.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

static void show_caption() { app::set_caption(lang_get_value(concat("caption_", current_room()))); }
static void climb_roof();

struct Arena {
  const char* room;
  const char* gate = nullptr;  // the save's section of the boss's gate, whose key lies here after the fight; null: none
  Sprite portrait, title, pip;  // of the boss; a pip is one point of his health
  const char* title_name = nullptr;  // in place of `title`, for a sprite that only rooms know
  Sprite hero = spr_vs_portrait_player, backdrop = spr_vs_flames;  // the player's portrait, and what is behind
  int capacity;  // pips of a full bar
  PipGrid grid;  // where they are drawn
  void (*start)() = show_caption;  // the room's start script
};
static const Arena arenas[] = {
    {.room = "boss_dizirozad",
     .gate = "w1radav",
     .portrait = spr_vs_portrait_dizirozad,
     .title = spr_vs_title_dizirozad,
     .pip = spr_pip_dizirozad,
     .hero = spr_vs_portrait_player_dizirozad,
     .backdrop = spr_vs_paint,
     .capacity = 20,
     .grid = {.rows = 2, .columns = 5, .x = 712}},
    {.room = "boss_vigilante",
     .gate = "w2radav",
     .portrait = spr_vs_portrait_vigilante,
     .title = spr_vs_title_vigilante,
     .pip = spr_pip_vigilante,
     .hero = spr_vs_portrait_player_vigilante,
     .backdrop = spr_vs_poncho,
     .capacity = 20,
     .grid = {.rows = 3, .columns = 3, .x = 787}},
    {.room = "boss_noise",
     .gate = "w3radav",
     .portrait = spr_vs_portrait_noise,
     .title = spr_vs_title_noise,
     .pip = spr_pip_noise,
     .hero = spr_vs_portrait_player_noise,
     .backdrop = spr_vs_motley,
     .capacity = 16,
     .grid = {.rows = 2, .columns = 4, .x = 762}},
    {.room = "boss_fakepep",
     .gate = "w4radav",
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
     .pip = spr_pip_clock,
     .title_name = "spr_vs_title_final",
     .capacity = 16,
     .grid = {.rows = 2, .columns = 4, .x = 762},
     .start = climb_roof},
};

static const Arena& arena_here() { return *std::ranges::find(arenas, current_room().name(), &Arena::room); }

static void announce(obj_bosscontroller& fight, const Arena& arena) {
  fight.bossspr = arena.portrait;
  fight.vstitle = arena.title_name ? sprite_named(arena.title_name) : arena.title;
  fight.playerspr = arena.hero;
  fight.backdrop = arena.backdrop;
  fight.boss_hpsprite = arena.pip;
  fight.boss_maxhp = arena.capacity;
  fight.boss_grid = arena.grid;
}

// The first time, the pictures do not give the copy away.
static void hide_copy_once(obj_bosscontroller& fight) {
  Ini& save = savesystem().ini_str;
  if (current_room() != "boss_fakepep" || save.flag("Game", "fakepepportrait")) return;
  save.set("Game", "fakepepportrait", 1);
  fight.bossspr = spr_vs_portrait_fakepepintro;
  fight.vstitle = spr_vs_title_fakepepintro;
}

// Called for each thing that the room's file places.
static void made_in_arena(Instance& thing, int /*object*/) {
  const Arena& arena = arena_here();
  if (auto* spot = thing.as<obj_bosskeyspawn>(); spot && arena.gate) spot->save = arena.gate;
  if (auto* fight = thing.as<obj_bosscontroller>()) {
    announce(*fight, arena);
    hide_copy_once(*fight);
  }
}

// The larder lies behind the copy's arena: a player who gets there has beaten him.
static void enter_larder() { notification_push(Notice::boss_beaten, {room_named("boss_fakepep")}); }

// ---- The tower's roof --------------------------------------------------------------------------

// The roof has a plain door, so its start script does what a boss's gate does elsewhere. A player who loses lands on
// the mattress outside the tower.
static void climb_roof() {
  show_caption();
  global.leveltorestart = current_room();
  global.level_minutes = global.level_seconds = 0;
  // `lastfight` remembers for which fight, and in which save file, the pictures were shown
  const std::string meeting = concat("roof ", global.currentsavefile);
  const bool is_first_try = global.lastfight != meeting;
  global.lastfight = meeting;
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
  notification_push(Notice::boss_beaten, {current_room()});
  savesystem().ini_str.set("w5radav", "bosskey", 1);
  gamesave_async_save();
  global.leveltorestart = room_named("tower_finalhallway");
  if (auto* player = first<obj_player1>()) lie_among_ruins(*player);
}

std::vector<RoomScripts> boss_scripts() {
  std::vector<RoomScripts> scripts{{"boss_fakepepkey", enter_larder}, {"boss_zerodizazhub", fall_through_roof}};
  for (const Arena& arena : arenas) scripts.push_back({arena.room, arena.start, made_in_arena});
  return scripts;
}
