#include "attic/tower/hub.h"

#include "attic/tower/characters.h"
#include "attic/tower/flags.h"
#include "engine/room.h"
#include "global.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/toys/props.h"
#include "player/core/player.h"
#include "story/cutscene.h"
#include "story/story_props.h"

// The robot walks to and fro through its room. It has already started if the player is in the left half.
static void start_mech(obj_pizzamech& mech) {
  const auto* player = first<obj_player1>();
  mech.hmovespeed = -4;
  mech.vmovespeed = 0;
  mech.active = mech.poweredon && player && player->x < room_width() / 2;
}

// After a level the queue in the sewer stands at the other end, and faces it.
static void turn_queue(obj_duva_inline& queue) {
  queue.x = 480;
  queue.scale_x = 1;
}

static void place_actor(Instance& actor, Room room) {
  actor.frame_speed = room == "hub_freezerlobby" ? 0 : 0.35;  // the dragon there still sleeps
  if (room != "hub_island" || !was_told("beachboat")) return;
  actor.x = 1696;  // the boat lies at the shore
  actor.y = 576;
}

// The scene after the medieval level begins where the players left the hub.
static void put_players_back() {
  for (auto& player : all<obj_player>()) {
    player.x = player.backtohubstartx;
    player.y = player.backtohubstarty;
    player.tint = white;
  }
}

void finish_hub_thing(Instance& thing) {
  const Room room = current_room();
  if (auto* runner = thing.as<obj_cutscene_handler>()) choose_scene(*runner);
  if (auto* person = thing.as<obj_dialognpc>()) choose_dialog(*person);
  if (auto* mech = thing.as<obj_pizzamech>()) start_mech(*mech);
  if (auto* platform = thing.as<obj_knightplatform>(); platform && was_told("medieval")) platform->y = platform->y_to;
  if (auto* queue = thing.as<obj_duva_inline>(); queue && room == "hub_sewer" && global.levelcomplete)
    turn_queue(*queue);
  if (thing.is<obj_actor>()) place_actor(thing, room);
  if (room == "hub_medievallobby" && global.levelcomplete) put_players_back();
}
