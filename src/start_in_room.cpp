// Starts the game straight in some room: for a recorded run, a picture, a tool or a test.

#include <optional>

#include "frame/holidays.h"
#include "frame/room_facts.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/door_markers.h"
#include "player/core/player.h"
#include "startup.h"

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
  const bool is_portal = door.size() > 1 || door == "S";  // a plain door has one letter
  if (is_portal) return {.door = door};                   // a portal sets the players down itself
  const Placed* thing = room_loads(room) ? way_into(*load_room(room), door) : nullptr;
  if (!thing) return {.door = door};
  const bool is_marker = thing->kind->is(DoorMarker::kind);
  if (is_marker) return {.door = thing->kind_name.substr(std::string_view("obj_door").size())};
  return {.door = door, .place = Point{thing->x, thing->y}};  // the end of a secret portal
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
  if (auto* player = first<obj_player1>()) {  // the second one stays parked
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
