// Adds the rooms of the tables to the game's.

#include "attic/tower/hall.h"
#include "attic/tower/hall_things.h"
#include "attic/tower/hub.h"
#include "global.h"
#include "presentation/hud/widgets.h"

static const std::vector<Room>& rooms_of_tables() {
  static const std::vector<Room> rooms = [] {
    std::vector<Room> all;
    for (const TableRoom& room : table_rooms()) all.push_back(room.room);
    return all;
  }();
  return rooms;
}

// Removes a thing that is not there at this time, and the sign above it. Sets the fields that depend on the time.
static void suit_to_story(const TableRoom& room, Instance& instance, int number) {
  const TableThing* thing = HallThings::meant_by(room, number);
  if (!thing) return;
  if (!thing->exists_when.holds()) return remove(instance);
  const bool is_sign = number != thing->number;
  if (is_sign) return;
  for (const auto& [field, when] : thing->switches) {
    if (field != "left") instance.set_field(field, {when.holds() ? "true" : "false"});
    else if (when.holds()) instance.scale_x = -instance.scale_x;
  }
}

static RoomData build_room(Room room) {
  const TableRoom& table = *table_room(room);
  RoomData hall = hall_of(table);
  hall.start = [&table] {
    if (table.message.empty()) return;
    global.roommessage = table.message;
    make<obj_roomname>();
  };
  hall.created = [&table](Instance& thing, int number) {
    suit_to_story(table, thing, number);
    const bool is_in_hub = table.room.name().starts_with("hub_");
    if (is_in_hub && thing.alive()) prepare_hub_thing(thing);
  };
  return hall;
}

// Runs before `main`, so that no code outside the attic has to name these rooms.
[[maybe_unused]] static const bool rooms_are_added = [] {
  set_room_source({rooms_of_tables, build_room});
  return true;
}();
