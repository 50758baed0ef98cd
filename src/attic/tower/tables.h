#pragma once
// The rooms of earlier plans as rooms/legacy/*.txt describe them. The README there says how a line is written.

#include <optional>
#include <string>
#include <vector>

#include "engine/room.h"

// What has happened, or is going on: "if=ruin,levelcomplete unless=ruin2"
struct When {
  std::vector<std::string> any, none;  // no `any`: always
  bool holds() const;
};

// In its room: below `unnumbered` by the table, from there on by ourselves.
enum LegacyNumber { unnumbered = 100, way_back = 900, writing = 1000, furniture = 2000 };

struct TableThing {
  int number;
  Kind* kind = nullptr;
  std::vector<PlacedField> fields;
  std::vector<std::pair<std::string, When>> switches;  // fields that are true only then
  When there;
  std::optional<Point> at;
  bool left = false, on_floor = false, hovers = false, unbuilt = false;
  bool last = false;  // to the right of all others, whatever its number

  std::string field(std::string_view name) const;  // empty: the table does not say it
  Room leads_to() const { return room_named(field("targetRoom")); }
  bool is_door() const;  // with a marker beside it
};

struct TableRoom {
  Room room;
  std::string message, theme, open;
  int width = 0, height = 0;  // at least
  std::vector<TableThing> things;
};

// All that are sound, by name. Faults are logged, with file and line. Read when first asked for.
const std::vector<TableRoom>& table_rooms();
const TableRoom* table_room(Room room);

// Of one file. A faulty room is left out and named in `faults`.
std::vector<TableRoom> read_table(const std::string& text, const std::string& file, std::vector<std::string>& faults);
