// Reads all tables of rooms/legacy, and adds the ways back that they leave out.

#include "attic/tower/tables.h"

#include <algorithm>
#include <set>

#include "engine/files.h"
#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/passages/doors.h"

// Adds a thing, unless the room has one with that number.
static void add_if_free(TableRoom& room, int number, Kind& kind, const char* field, const std::string& value) {
  if (!room.thing(number))
    room.things.push_back({.number = number, .kind = &kind, .fields = {{field, {value}}}});
}

enum { door_back = way_back, portal_out, portal_in };  // numbers of the added things, which no table uses

static bool is_way(const TableThing& thing) { return thing.kind->is(Passage::kind); }

static void add_door_back(TableRoom& room, Room from) {
  if (std::ranges::none_of(room.things, is_way))
    add_if_free(room, door_back, obj_door::kind, "targetRoom", from.name());
}

// A secret room needs a portal that leads out, and a place where the player comes in.
static void add_portals(TableRoom& room) {
  add_if_free(room, portal_out, obj_secretportal::kind, "secret", "true");
  add_if_free(room, portal_in, obj_secretportalstart::kind, "visible", "true");
}

static auto* find_room(auto& rooms, Room room) {
  const auto found = std::ranges::find(rooms, room, &TableRoom::room);
  return found == rooms.end() ? nullptr : &*found;
}

// Adds ways back to rooms that are entered by a door or a portal, but have none.
static void add_ways_back(std::vector<TableRoom>& rooms) {
  for (TableRoom& room : rooms)
    for (const TableThing& thing : room.things) {
      TableRoom* target = find_room(rooms, thing.leads_to());
      if (!target || target == &room) continue;
      if (is_way(thing)) add_door_back(*target, room.room);
      if (thing.kind == &obj_secretportal::kind) add_portals(*target);
    }
}

static std::vector<TableRoom> read_all_tables() {
  std::vector<TableRoom> rooms;
  std::vector<std::string> faults;
  std::error_code no_tables;  // no fault: a game without the folder has no such rooms
  const std::set<files::Path> tables(std::filesystem::directory_iterator(files::data("rooms/legacy"), no_tables), {});
  for (const files::Path& table : tables) {
    if (table.extension() != ".txt") continue;
    for (TableRoom& room : read_table(files::read(table).text, table.string(), faults)) {
      if (find_room(rooms, room.room)) faults.push_back(concat(table.string(), ": ", room.room, " stands there twice"));
      else rooms.push_back(std::move(room));
    }
  }
  for (const std::string& fault : faults) complain(fault);
  add_ways_back(rooms);
  return rooms;
}

const std::vector<TableRoom>& table_rooms() {
  static const std::vector<TableRoom> rooms = read_all_tables();
  return rooms;
}

const TableRoom* table_room(Room room) { return find_room(table_rooms(), room); }

const TableThing* TableRoom::thing(int number) const {
  const auto found = std::ranges::find(things, number, &TableThing::number);
  return found == things.end() ? nullptr : &*found;
}

std::string TableThing::field(std::string_view name) const {
  const auto found = std::ranges::find(fields, name, &PlacedField::name);
  return found == fields.end() ? "" : found->text.text;
}

bool TableThing::is_door() const { return kind->is(obj_door::kind) && !kind->is(obj_bossdoor::kind); }
