// The tower's rooms, apart from those of the way out (exit.cpp).

#include "rooms/current/tower.h"

#include "engine/app.h"
#include "frame/added_rows.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/cycle/escape/lap_marks.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/hub/seller.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "menus/jukebox.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"
#include "story/tutorialbook.h"

// ---- What the rooms have in common -------------------------------------------------------------

// Starts a room that has a caption of its own on the window.
static void start_captioned(const char* name) {
  name_room(name);
  app::set_caption(lang_get_value("caption_" + current_room().name()));
}

// All plain doors of the room look as those of this floor.
static void choose_doors(int floor) {
  global.door_sprite = spr_hubdoor;
  global.door_index = floor - 1;  // a frame of the sprite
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
  player->targetDoor = back_to_hub;
  player->arrives = {};
  constexpr Point beside_marker{32, -14};
  player->x = marker->x + beside_marker.x;
  player->y = marker->y + beside_marker.y;
  remember_place_in_hub();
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
  choose_doors(1);
  drop_in_from_above();
  read_laps_from_save(savesystem().ini_str);
  offer_lap();
}

static void start_gutter_hall() {
  start_captioned("room_towerjohngutter");
  choose_doors(1);
}

// ---- The floors --------------------------------------------------------------------------------

static void set_price(obj_radav_forsale& boss_door) { boss_door.maxscore = global.stickreq[room_facts().floor - 1]; }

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
  const int floor = room_facts().floor;
  name_room(concat("room_tower", floor));
  if (!global.panic)  // the escape keeps the final hallway's caption
    app::set_caption(lang_get_value(concat("caption_tower", floor)));
  bury_doors();
  choose_doors(floor);
  scr_random_granny();  // each visit has one of the floor's tips
}

// ---- Beside the floors -------------------------------------------------------------------------

static void start_side_room(const char* name) {
  name_room(name);
  bury_doors();
}

// The player may come from the last fight, which is over: the pause offers to restart nothing here.
static void start_clock_hall() {
  start_captioned("room_towerunknown");
  global.leveltorestart = {};
}

// The gate lets a player run the final escape for a rank, once he has seen the ending.
static void made_in_clock_hall(Instance& thing, int /*object*/) {
  const bool has_seen_ending = savesystem().ini_str.text("Game", "finalrank", "none") != "none";
  if (thing.is<obj_startgate>() && !has_seen_ending) remove(thing);
}

// ---- The rooms' scripts ------------------------------------------------------------------------

static const AddedRows<RoomScripts> tower_scripts = {
    {"tower_entrancehall", start_entrance_hall},
    {"tower_johngutterhall", start_gutter_hall},
    {"tower_1", start_floor, made_on_floor},
    {"tower_2", start_floor, made_on_floor},
    {"tower_3", start_floor, made_on_floor},
    {"tower_4", start_floor, made_on_floor},
    {"tower_5", start_floor, made_on_floor},
    {"tower_outside", [] { start_captioned("room_outside"); }},
    {"tower_zerodizazhall", start_clock_hall, made_in_clock_hall},

    {"tower_ruinsecret", [] { start_side_room("room_towerruin"); }},
    {"tower_ruinsecretlvlselect", [] { start_side_room("room_towerruin"); }},
    {"tower_ravine", [] { start_side_room("room_towerravine"); }},
    {"tower_pizzaland", [] { start_side_room("room_towerpizzaland"); }},
    {"tower_radovevacafe", [] { start_side_room("room_towerradoveva"); }},
    {"tower_graffiti", [] { start_side_room("room_towergraffiti"); }},
    {"tower_mansion", [] { start_side_room("room_towermansion"); }},
    {"tower_laundryroom", [] { start_side_room("room_towerlaundry"); }},
    {"tower_cheftask1", [] { start_side_room("room_towertask1"); }},
    {"tower_cheftask2", [] { start_side_room("room_towertask2"); }},
    {"tower_cheftask3", [] { start_side_room("room_towertask3"); }},
    {"tower_cheftask4", [] { start_side_room("room_towertask4"); }},
    {"tower_cheftask5", [] { start_side_room("room_towertask5"); }},
    {"tower_soundtest", bury_doors},
    {"tower_soundtestlevel", bury_doors},
};
