#pragma once
// The rooms of earlier plans as rooms/legacy/*.txt describe them. The README there says how a line is written.

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "attic/tower/when.h"
#include "engine/room.h"

// Each thing has a number in its room. The table gives those from 0 to 99, and the code the others:
enum {
  unnumbered = 100,  // the first for things that have a "+" in the table in place of a number
  way_back = 900     // the first for doors and portals that lead back out of a room
};

struct TableThing {
  int number;
  Kind* kind = nullptr;
  std::vector<PlacedField> fields;
  std::vector<std::pair<std::string, When>> switches;  // yes/no fields, and when each is true
  When exists_when;
  std::optional<Point> at;  // place of its origin, if the table gives one
  bool mirrored = false;
  bool on_floor = false;    // stands among the doors, not on the gallery
  bool hovers = false;      // needs no ledge at its place
  bool unbuilt = false;     // a locked door to a place that was never built. Its sign says so
  bool last = false;        // stands to the right of all others

  std::string field(std::string_view name) const;  // its text, or an empty one
  Room leads_to() const { return room_named(field("targetRoom")); }
  bool is_door() const;  // any but a boss's: such a door has a marker beside it
};

struct TableRoom {
  Room room;
  std::string message, theme;
  std::vector<std::string> open;  // sides without a wall: "left", "right", "top", "bottom"
  int width = 0, height = 0;      // pixels, at least
  std::vector<TableThing> things;

  const TableThing* thing(int number) const;  // null: none has this number
};

// All rooms without faults. Faults are logged, with file and line. The files are read at the first call.
const std::vector<TableRoom>& table_rooms();
const TableRoom* table_room(Room room);  // null: no table has it

// Reads the rooms of one file. A faulty room is left out, and named in `faults`.
std::vector<TableRoom> read_table(const std::string& text, const std::string& file, std::vector<std::string>& faults);
