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

// The robot walks to and fro through its room. It already walks when the player comes in on the left.
static void start_mech(obj_pizzamech& mech) {
  const auto* player = first<obj_player1>();
  mech.hmovespeed = -4;
  mech.vmovespeed = 0;
  mech.active = mech.poweredon && player && player->x < room_width() / 2;
}

static void place_platform(obj_knightplatform& platform) {
  if (was_told("medieval")) platform.y = platform.y_to;  // it has risen
}

// After a level the queue in the sewer stands at the other end, and goes the other way.
static void turn_queue(obj_duva_inline& queue) {
  constexpr double other_end = 480;
  if (current_room() != "hub_sewer" || !global.levelcomplete) return;
  queue.x = other_end;
  queue.scale_x = 1;
}

static void place_actor(Instance& actor) {
  const Room room = current_room();
  actor.frame_speed = room == "hub_freezerlobby" ? 0 : 0.35;  // the dragon there still sleeps
  if (room != "hub_island" || !was_told("beachboat")) return;
  actor.x = boat_at_shore.x;
  actor.y = boat_at_shore.y;
}

// The scene after the medieval level begins where the players left the hub. The room's only runner brings them there.
static void put_players_back() {
  if (current_room() != "hub_medievallobby" || !global.levelcomplete) return;
  for (auto& player : all<obj_player>()) {
    player.x = player.backtohubstartx;
    player.y = player.backtohubstarty;
    player.tint = white;
  }
}

// These kinds belong to the game, which knows nothing of this hub. So what it does to each of them stands here.
void prepare_hub_thing(Instance& thing) {
  if (auto* runner = thing.as<obj_cutscene_handler>()) {
    choose_scene(*runner);
    put_players_back();
  }
  if (auto* person = thing.as<obj_dialognpc>()) choose_dialog(*person);
  if (auto* mech = thing.as<obj_pizzamech>()) start_mech(*mech);
  if (auto* platform = thing.as<obj_knightplatform>()) place_platform(*platform);
  if (auto* queue = thing.as<obj_duva_inline>()) turn_queue(*queue);
  if (thing.is<obj_actor>()) place_actor(thing);
}
