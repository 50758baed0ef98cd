#include "rooms/current/tower.h"

#include <algorithm>

#include "engine/app.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/cycle/escape/lap_marks.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/hub/seller.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "level/objects/passages/titlecard.h"
#include "menus/achievements/achievements.h"
#include "menus/jukebox.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"
#include "story/tutorialbook.h"

// ---- What the rooms have in common -------------------------------------------------------------

// The rooms beside the floors
static constexpr struct {
  const char* room;
  const char* name;  // the language key of the text on its banner; null: it has no banner
} side_rooms[] = {
    {"tower_ruinsecret", "room_towerruin"},
    {"tower_ruinsecretlvlselect", "room_towerruin"},
    {"tower_ravine", "room_towerravine"},
    {"tower_pizzaland", "room_towerpizzaland"},
    {"tower_radovevacafe", "room_towerradoveva"},
    {"tower_graffiti", "room_towergraffiti"},
    {"tower_mansion", "room_towermansion"},
    {"tower_laundryroom", "room_towerlaundry"},
    {"tower_soundtest", nullptr},
    {"tower_soundtestlevel", nullptr},
    {"tower_cheftask1", "room_towertask1"},
    {"tower_cheftask2", "room_towertask2"},
    {"tower_cheftask3", "room_towertask3"},
    {"tower_cheftask4", "room_towertask4"},
    {"tower_cheftask5", "room_towertask5"},
};
static constexpr const char* floors[] = {"tower_1", "tower_2", "tower_3", "tower_4", "tower_5"};

// The rooms that only the final escape leads through. They belong to no floor, so the banner names the island.
static constexpr const char* escape_rooms[] = {
    "tower_escape1", "tower_escape2", "tower_escape3", "tower_escape4",  "tower_escape5",  "tower_escape6",
    "tower_escape7", "tower_escape8", "tower_escape9", "tower_escape10", "tower_escape11", "tower_escape12"};

// 0 on the first floor. Only the scripts of floors call it.
static int floor_index() {
  return std::find(std::begin(floors), std::end(floors), current_room()) - std::begin(floors);
}

// Starts a room that has a caption of its own on the window.
static void start_captioned(const char* name) {
  name_room(name);
  app::set_caption(lang_get_value("caption_" + current_room().name()));
}

// All plain doors of the room show this frame of their sprite, one for each floor.
static void choose_doors(int frame) {
  global.door_sprite = spr_hubdoor;
  global.door_index = frame;
}

void bury_doors() {
  if (!global.panic) return;
  for (auto& door : all<obj_door>()) {
    make<obj_rubble>(door.x + 50, door.y + 96);  // at the middle of the door's foot
    destroy(door);
  }
}

// ---- The entrance hall -------------------------------------------------------------------------

// A player who has jumped off the roof falls in through the skylight.
static void drop_in_from_above() {
  auto* player = first<obj_player1>();
  const auto* marker = first<obj_doorC>();
  if (!player || !marker || player->targetDoor != "C") return;
  player->targetDoor = "HUB";
  player->arrives = {};
  // Lands beside the door's marker.
  player->backtohubstartx = marker->x + 32;
  player->backtohubstarty = marker->y - 14;
  drop_into_hub(*player);
}

// Offers another lap of the whole tower to a player who runs for a rank and leads nobody to safety.
static void offer_lap() {
  const bool offered = global.panic && global.exitrank && !exists<obj_exitfollower>();
  for (auto& portal : all<obj_lapportal>()) {
    if (offered) portal.targetRoom = room_named("tower_finalhallway");
    else remove(portal);
  }
}

static void read_laps_from_save(Ini& game) {
  global.lap5_unlock = game.flag("Tutorial", "beans");  // a second lap of the tutorial unlocks the fifth of a level
  move_old_lap_marks(game);
  award_lap_outfits(game);
}

static void start_entrance_hall() {
  start_captioned("room_towerentrance");
  choose_doors(0);
  drop_in_from_above();
  read_laps_from_save(savesystem().ini_str);
  offer_lap();
}

static void start_gutter_hall() {
  start_captioned("room_towerjohngutter");
  choose_doors(0);
}

// ---- The floors --------------------------------------------------------------------------------

static void set_price(obj_radav_forsale& boss_door) { boss_door.maxscore = global.stickreq[floor_index()]; }

// With quick travel on, the ruin has a level select in it.
static void choose_ruin(obj_door& door) {
  const bool leads_to_ruin = door.targetRoom == "tower_ruinsecret";
  if (leads_to_ruin && global.kestrune) door.targetRoom = room_named("tower_ruinsecretlvlselect");
}

// Called for each thing that the room's file places.
static void made_on_floor(Instance& thing, int /*object*/) {
  if (auto* portal = thing.as<obj_secretportal>()) scr_soundtest_secret(*portal);  // leads to the jukebox
  if (auto* boss_door = thing.as<obj_radav_forsale>()) set_price(*boss_door);
  if (auto* door = thing.as<obj_door>()) choose_ruin(*door);
}

static void start_floor() {
  const int floor = floor_index();
  name_room(concat("room_tower", floor + 1));
  if (!global.panic)  // the escape keeps the final hallway's caption
    app::set_caption(lang_get_value(concat("caption_tower", floor + 1)));
  bury_doors();
  choose_doors(floor);
  scr_random_granny();  // each visit has one of the floor's tips
}

// ---- Beside the floors -------------------------------------------------------------------------

static void start_side_room() {
  for (const auto& row : side_rooms)
    if (current_room() == row.room && row.name) name_room(row.name);
  bury_doors();
}

static void start_escape_room() { name_room("room_island"); }
static void start_outside() { start_captioned("room_outside"); }
static void start_clock_hall() { start_captioned("room_towerunknown"); }

// ---- The way out -------------------------------------------------------------------------------

// The gate lets a player run the final escape for a rank, once he has seen the ending.
static void made_in_clock_hall(Instance& thing, int /*object*/) {
  const bool has_seen_ending = savesystem().ini_str.text("Game", "finalrank", "none") != "none";
  if (thing.is<obj_startgate>() && !has_seen_ending) remove(thing);
}

// The escape that leads to the ending. No gate has begun this run, so this room does.
static void start_way_out() {
  start_run();
  global.leveltosave = "exit";
  global.exitrank = false;
  for (auto& player : all<obj_player>()) {
    player.state = states::titlescreen;
    player.targetRoom = room_named("tower_finalhallway");
    player.targetDoor = "C";
  }
  constexpr int exit_card = 15, exit_title = 5;  // frames of the sprites
  auto& card = make<obj_titlecard>(0, 0);
  card.titlecard_sprite = spr_titlecard;
  card.titlecard_index = exit_card;
  card.title_sprite = spr_titles2;
  card.title_index = exit_title;
  card.finalhallway = true;
  card.fadealpha = 1;
}

static void start_final_hallway() {
  name_room("room_towerfinalhallway");
  app::set_caption("Bye bye, Vantrell");  // in every language
  global.leveltorestart = current_room();
  global.leveltosave = "exit";
}

std::vector<RoomScripts> tower_scripts() {
  std::vector<RoomScripts> scripts = {
      {"tower_zerodizazhall", start_clock_hall, made_in_clock_hall},
      {"tower_finalhallwaytitlecard", start_way_out},
      {"tower_finalhallway", start_final_hallway},
      {"tower_entrancehall", start_entrance_hall},
      {"tower_johngutterhall", start_gutter_hall},
      {"tower_outside", start_outside},
  };
  for (const char* room : floors) scripts.push_back({room, start_floor, made_on_floor});
  for (const auto& row : side_rooms) scripts.push_back({row.room, start_side_room});
  for (const char* room : escape_rooms) scripts.push_back({room, start_escape_room});
  return scripts;
}
