#include "attic/tower/hub.h"

#include "attic/tower/characters.h"
#include "attic/tower/flags.h"
#include "engine/room.h"
#include "frame/added_rows.h"
#include "global.h"
#include "level/objects/movers/platforms.h"
#include "player/core/player.h"
#include "story/cutscene.h"
#include "story/story_props.h"

void prepare_hub_thing(Instance& thing) {
  if (auto* runner = thing.as<obj_cutscene_handler>()) choose_scene(*runner);
  if (auto* person = thing.as<obj_dialognpc>()) choose_dialog(*person);
}

// ---- Start scripts -----------------------------------------------------------------------------

// The first two rooms lead straight on to the reception.
static void lead_on() {
  global.roommessage = "VANTRELL: THE FIRST PLANS, VERSION 3";
  for (auto& player : all<obj_player>()) player.targetDoor = "A";
  go_to_room(room_named("hub_reception"));
}

static void take_jetpack_away() { global.noisejetpack = false; }

// ---- Things that depend on the story -----------------------------------------------------------
// Each function is called for every thing of its room, with the thing's number, and changes only what it is named for.

// A robot that has been switched on already walks when the player comes in on the left.
static void start_mech(Instance& thing, int) {
  auto* mech = thing.as<obj_pizzamech>();
  if (!mech) return;
  const auto* player = first<obj_player1>();
  mech->active = mech->poweredon && player && player->x < room_width() / 2;
}

static void raise_platform(Instance& thing, int) {
  auto* platform = thing.as<obj_knightplatform>();
  if (platform && was_told("medieval")) platform->y = platform->y_to;
}

// After a level the queue stands at the other end, and goes the other way.
static void turn_queue(Instance& thing, int) {
  constexpr double other_end = 480;
  if (!thing.is<obj_duva_inline>() || !global.levelcomplete) return;
  thing.x = other_end;
  thing.scale_x = 1;
}

static void land_boat(Instance& thing, int) {
  const bool is_boat = thing.is<obj_actor>();  // the only one on the island
  if (!is_boat || !was_told("beachboat")) return;
  thing.x = boat_at_shore.x;
  thing.y = boat_at_shore.y;
}

static const AddedRows<RoomScripts> hub_scripts = {
    {.room = "hub_room1", .start = lead_on},
    {.room = "hub_room2", .start = lead_on},
    {.room = "hub_freezerlobby", .start = take_jetpack_away},
    {.room = "hub_warpath", .created = start_mech},
    {.room = "hub_medievallobby", .created = raise_platform},
    {.room = "hub_sewer", .created = turn_queue},
    {.room = "hub_island", .created = land_boat},
};
