#pragma once
// The rooms of earlier plans as rooms/legacy/*.txt describe them. The README there says how a line is written.

#include <optional>
#include <string>
#include <vector>

#include "engine/room.h"

// A condition on story flags and moments, like "if=ruin,levelcomplete unless=ruin2".
struct When {
  std::vector<std::string> any, none;  // holds if one of `any` does, or if it is empty, and none of `none`
  bool holds() const;
};

// Numbers of a room's things: the table gives those below `unnumbered`, the code all others.
enum LegacyNumber { unnumbered = 100, way_back = 900, writing = 1000, furniture = 2000 };

struct TableThing {
  int number;
  Kind* kind = nullptr;
  std::vector<PlacedField> fields;
  std::vector<std::pair<std::string, When>> switches;  // fields, and when each is true
  When there;
  std::optional<Point> at;
  bool left = false, on_floor = false, hovers = false, unbuilt = false;
  bool last = false;  // it stands to the right of all others

  std::string field(std::string_view name) const;  // its text, or an empty one
  Room leads_to() const { return room_named(field("targetRoom")); }
  bool is_door() const;  // such a door has a marker beside it
};

struct TableRoom {
  Room room;
  std::string message, theme, open;
  int width = 0, height = 0;  // pixels, at least
  std::vector<TableThing> things;
};

// All rooms without faults. Faults are logged, with file and line. The files are read at the first call.
const std::vector<TableRoom>& table_rooms();
const TableRoom* table_room(Room room);

// Reads the rooms of one file. A faulty room is left out, and named in `faults`.
std::vector<TableRoom> read_table(const std::string& text, const std::string& file, std::vector<std::string>& faults);
