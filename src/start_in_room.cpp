// Starts the game straight in some room: for a recorded run, a picture, a tool or a test.

#include <optional>
#include <string>

#include "frame/holidays.h"
#include "frame/room_facts.h"
#include "global.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "startup.h"

// The door with this letter. Without one, the room's first door marker; without any, the end of a secret portal.
static const Placed* find_way_into(const RoomData& room, const std::string& letter) {
  for (const Kind* kind : {kind_named("obj_door" + letter), &DoorMarker::kind, &obj_secretportalstart::kind})
    for (const Placed& thing : room.placed)
      if (kind && thing.kind && thing.kind->is(*kind)) return &thing;
  return nullptr;
}

// A door has one letter. Longer names, and that of secret portals, belong to things that place the players themselves.
static bool is_letter_of_door(const std::string& name) { return name.size() == 1 && name != out_of_secret_portal; }

// The place where the players begin in a room
struct Entrance {
  std::string door;
  std::optional<Point> place;  // the end of a secret portal, in a room without doors
};
static Entrance find_entrance(Room room, const std::string& door) {
  if (!is_letter_of_door(door) || !room_loads(room)) return {.door = door};
  const Placed* way_in = find_way_into(*load_room(room), door);
  if (!way_in) return {.door = door};
  const bool is_door = way_in->kind->is(DoorMarker::kind);
  if (!is_door) return {.door = door, .place = Point{way_in->x, way_in->y}};
  return {.door = way_in->kind_name.substr(std::string_view("obj_door").size())};
}

// Sends the players through this door when they enter the next room.
static void send_players_to(const std::string& door) {
  for (auto& player : all<obj_player>()) {
    player.targetDoor = door;
    player.arrives = {.by = Arrival::set_down};
  }
  if (auto* player = first<obj_player1>()) {  // the second one stays parked
    player->state = states::normal;
    player->movespeed = 0;
  }
}

void start_game_in(Room room, const std::string& door) {
  start_game();
  if (room == current_room()) return;
  global.longintro = false;  // no opening film
  if (facts_of(room).trick_or_treat) {  // that street is open in autumn only
    global.forcehalloween = true;
    global.holiday = holidays::halloween;
  }

  const Entrance entrance = find_entrance(room, door);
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
