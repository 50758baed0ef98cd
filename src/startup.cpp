#include "startup.h"

#include "enemies/roster/breeds.h"
#include "frame/room_facts.h"
#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/touch.h"
#include "level/culling.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/door_markers.h"
#include "menus/achievements/achievements.h"
#include "menus/options/mods.h"
#include "menus/pause.h"
#include "player/core/looks.h"
#include "player/core/player.h"
#include "player/core/rumble.h"
#include "player/core/sounds.h"
#include "presentation/camera.h"
#include "presentation/music.h"
#include "presentation/watchers/timer.h"
#include "rooms/level_sprites.h"
#include "rooms/rooms.h"
#include "sound/layer.h"
#include "sprites.h"
#include "transformations/form.h"

bool prankster_is_played() {
  const obj_player1* player = who_plays();
  return player && !player->isvavazuz;  // the name of the chef
}

static void fill_upstairs() {
  upstairs = {
      .never_paused = {&obj_inputAssigner::kind, &obj_savesystem::kind, &obj_pause::kind, &obj_screensizer::kind,
                       &obj_music::kind, &obj_soundlayer::kind, &obj_globaltimer::kind, &obj_touch::kind,
                       &obj_mods::kind},
      .played_in_a_pause = {&obj_pause::kind, &obj_touch::kind},
      .slot_loaded = achievements_load,
      .about_to_save = achievement_save_variables,
      .hurry_saves = save_achievements_now,
      .keeps_group = [](const std::string& group) { return group == "noisegroup" && prankster_is_played(); },
      .rumble_for_players = rumble_for_states,
      .pad_is_back =
          [] {
            scr_deactivate_escape();  // the lost pad had frozen the world, and the thaw wakes even what should sleep
            camera_zoom(1);
          },
      .sound_players = scr_playersounds,
      .run_forgotten = achievement_reset_variables,
      .open_pause = [] { for (auto& menu : all<obj_pause>()) menu.pause_open_menu(); },
  };
}

void set_up_game() {
  fill_upstairs();
  set_game_sprites();
  add_level_sprites();
  check_that_attacks_strike();
  check_form_looks();
  set_game_rooms();
  set_room_first(&obj_player::kind);  // so that he stands at his door when the others start
}

void start_game() {
  begin_game(room_named("Loadiingroom"), [] { global = {}; });
}

// The door with this letter. Without one, the room's first door marker; without any, the end of a secret portal.
static const Placed* way_into(const RoomData& room, const std::string& door) {
  for (const Kind* kind : {kind_named("obj_door" + door), &DoorMarker::kind, &obj_secretportalstart::kind})
    for (const Placed& thing : room.placed)
      if (kind && thing.kind && thing.kind->is(*kind)) return &thing;
  return nullptr;
}

// Where the players begin in a room
struct Entrance {
  std::string door;            // the marker that sets them down there
  std::optional<Point> place;  // set if no marker does
};
static Entrance entrance_by(const std::string& door, Room room) {
  const bool by_portal = door.size() > 1 || door == "S";  // doors have one letter; a portal places the player itself
  if (by_portal || !room_loads(room)) return {door, {}};
  const Placed* thing = way_into(*load_room(room), door);
  if (!thing) return {door, {}};
  const bool is_marker = thing->kind->is(DoorMarker::kind);
  if (is_marker) return {thing->kind_name.substr(std::string_view("obj_door").size()), {}};
  return {door, Point{thing->x, thing->y}};
}

// The trick-or-treat street is open in autumn only.
static void open_trick_or_treat() {
  global.forcehalloween = true;
  global.holiday = holidays::halloween;
}

// Sends the players through this door when they enter the next room.
static void send_players_to(const std::string& door) {
  for (auto& player : all<obj_player>()) {
    player.targetDoor = door;
    player.arrives = {.by = Arrival::set_down};
  }
  if (auto* player = first<obj_player1>()) {
    player->state = states::normal;
    player->movespeed = 0;
  }
}

void start_game_in(Room room, const std::string& door) {
  start_game();
  if (room == current_room()) return;
  global.longintro = false;  // no opening film
  if (facts_of(room).trick_or_treat) open_trick_or_treat();

  const Entrance entrance = entrance_by(door, room);
  send_players_to(entrance.door);
  forget_secret_rules();  // as the gate of a level does
  go_to_room(room);
  change_room_now();

  auto* player = first<obj_player1>();
  if (player && entrance.place) {
    player->x = entrance.place->x;
    player->y = entrance.place->y;
  }
}
