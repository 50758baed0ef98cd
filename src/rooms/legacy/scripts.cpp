/*
 * Registers the rooms of the tables as a list, with a function that builds the hall of a single
 * one.
 */
#include "rooms/legacy/legacy.h"

#include "global.h"
#include "rooms/legacy/hall.h"

static const std::vector<Room>& rooms_of_tables() {
  // Filled on the first call and then kept, so the returned reference stays valid.
  static const std::vector<Room> rooms = [] {
    std::vector<Room> all;
    for (const TableRoom& room : table_rooms()) all.push_back(room.room);
    return all;
  }();
  return rooms;
}

void add_legacy_rooms() {
  set_room_source({rooms_of_tables, [](Room room) { return hall_of(*table_room(room)); }});
}

// ---- Start scripts -----------------------------------------------------------------------------

std::vector<RoomScripts> legacy_scripts() {
  return {
      {"floor2_room9", [] { global.minutes = 10; }},
  };
}
