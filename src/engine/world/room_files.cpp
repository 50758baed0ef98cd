// Finds the files of rooms, and keeps the rooms that have been read.

#include <deque>
#include <map>
#include <memory>
#include <set>

#include "engine/files.h"
#include "engine/room.h"
#include "engine/world/world_inside.h"

namespace {
// All rooms at hand: read from a file, built by code, or added by a test
std::map<std::string, std::shared_ptr<const RoomData>, std::less<>> kept;
std::deque<std::string> read_rooms;  // those from a file, the oldest first: they can be forgotten and read again
std::set<std::string> damaged;       // rooms whose fault is logged already
RoomSource built_by_code;

using FilesByRoom = std::map<std::string, files::Path, std::less<>>;

// Looks for rooms/<level>/<room>.tmx.
FilesByRoom find_room_files() {
  FilesByRoom found;
  std::error_code fault;
  std::filesystem::recursive_directory_iterator entry(files::data("rooms"), fault), end;
  for (; !fault && entry != end; entry.increment(fault)) {
    if (entry->path().extension() != ".tmx") continue;
    auto [old, fresh] = found.try_emplace(entry->path().stem().string(), entry->path());
    if (!fresh) log_line("two files of one room: " + old->second.string() + ", " + entry->path().string());
  }
  return found;
}
const FilesByRoom& room_files() {
  static const FilesByRoom found = find_room_files();
  return found;
}
}  // namespace

static bool is_built_by_code(Room room) {
  return room && built_by_code.rooms && std::ranges::count(built_by_code.rooms(), room);
}

bool room_has_file(Room room) {
  return kept.contains(room.name()) || room_files().contains(room.name()) || is_built_by_code(room);
}

std::vector<Room> rooms_with_files() {
  std::vector<Room> rooms;
  for (auto& [name, file] : room_files()) rooms.push_back(room_named(name));
  return rooms;
}

std::vector<Room> all_rooms() {
  std::vector<Room> rooms = rooms_with_files();
  if (built_by_code.rooms) std::ranges::copy(built_by_code.rooms(), std::back_inserter(rooms));
  std::ranges::sort(rooms, {}, &Room::name);
  return rooms;
}

std::string room_file(Room room) {
  auto found = room_files().find(room.name());
  return found == room_files().end() ? "" : found->second.string();
}

// Keeps a room that was read from its file, and forgets the oldest one if there are too many.
static void note_as_read(Room room) {
  constexpr std::size_t most = 40;  // enough to leave a level and come back without reading again
  if (read_rooms.size() == most) {
    kept.erase(read_rooms.front());
    read_rooms.pop_front();
  }
  read_rooms.push_back(room.name());
}

static std::shared_ptr<const RoomData> read_map(Room room, const std::string& file) {
  const files::Text text = files::read(file);
  if (text.found != files::Found::whole) throw RoomError(file + ": cannot be read: " + text.fault);
  return parse_room(room, text.text, file);
}

std::shared_ptr<const RoomData> load_room(Room room) {
  const auto found = kept.find(room.name());
  if (found != kept.end()) return found->second;
  std::shared_ptr<const RoomData> data;
  const std::string file = room_file(room);
  if (!file.empty()) {
    data = read_map(room, file);
    note_as_read(room);
  } else if (is_built_by_code(room)) {
    data = std::make_shared<const RoomData>(built_by_code.build(room));
  } else {
    throw RoomError("there is no room \"" + room.name() + "\"");
  }
  kept[room.name()] = data;
  return data;
}

void forget_rooms() {
  kept.clear();
  read_rooms.clear();
  damaged.clear();
}

bool room_loads(Room room) {
  if (!room_has_file(room) || damaged.contains(room.name())) return false;
  try {
    return load_room(room) != nullptr;
  } catch (const RoomError& error) {
    log_line(error.what());
    damaged.insert(room.name());
    return false;
  }
}

void add_room(RoomData data) {
  const std::string name = data.room.name();
  std::erase(read_rooms, name);  // the added one is never forgotten for another
  damaged.erase(name);
  kept[name] = std::make_shared<const RoomData>(std::move(data));
}

void set_room_source(RoomSource source) { built_by_code = source; }
