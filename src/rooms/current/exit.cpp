// The way out of the falling tower, from the final hallway down to the island.

#include "engine/app.h"
#include "frame/added_rows.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/titlecard.h"
#include "player/core/player.h"
#include "presentation/hud/widgets.h"
#include "presentation/music.h"
#include "sprites.h"

static void show_exit_card() {
  constexpr int exit_card = 15, exit_title = 5;  // frames of the sprites
  auto& card = make<obj_titlecard>(0, 0);
  card.titlecard_sprite = spr_titlecard;
  card.titlecard_index = exit_card;
  card.title_sprite = spr_titles2;
  card.title_index = exit_title;
  card.finalhallway = true;
  card.fadealpha = 1;
}

// The escape that leads to the ending. No gate has begun this run, so this room does.
static void begin_last_escape() {
  start_run();
  global.leveltosave = "exit";
  global.exitrank = false;
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;  // out of play, behind the card
  aim_players(room_named("tower_finalhallway"), "C");
  show_exit_card();
}

static void start_final_hallway() {
  name_room("room_towerfinalhallway");
  app::set_caption("Bye bye, Vantrell");  // in every language
  global.leveltorestart = current_room();
  global.leveltosave = "exit";
  if (const auto* music = first<obj_music>()) music->choose_tune_of_last_escape();
}

// These rooms belong to no floor, so the banner names the island.
static void start_escape_room() { name_room("room_island"); }

// The rooms lie in the tower's folder, so the level's record cannot hold their scripts.
static const AddedRows<RoomScripts> way_out_scripts = {
    {"tower_finalhallwaytitlecard", begin_last_escape},
    {"tower_finalhallway", start_final_hallway},
    {"tower_escape1", start_escape_room},  {"tower_escape2", start_escape_room},  {"tower_escape3", start_escape_room},
    {"tower_escape4", start_escape_room},  {"tower_escape5", start_escape_room},  {"tower_escape6", start_escape_room},
    {"tower_escape7", start_escape_room},  {"tower_escape8", start_escape_room},  {"tower_escape9", start_escape_room},
    {"tower_escape10", start_escape_room}, {"tower_escape11", start_escape_room}, {"tower_escape12", start_escape_room},
};

DEFINE_LEVEL(exit, .first_room = "tower_finalhallway", .srank = 5500,
             .music = {.event = "event:/music/finalescape", .waits = true},
             .pillars = {{.room = "tower_finalhallway", .seconds = 240}},
             .holds = {.toppins = false, .treasures = 0, .secrets = 0, .pumpkins = 1, .first_enemy = false},
             .room_seconds = 8)
