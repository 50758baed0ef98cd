// The rooms that there are: their names, their files, and those that are at hand.

#include <algorithm>
#include <deque>
#include <map>
#include <memory>
#include <set>

#include "engine/files.h"
#include "engine/room_data.h"

namespace {
struct Store {
  std::map<std::string, std::shared_ptr<const RoomData>> rooms;  // read from a file, built by code, or added by a test
  std::deque<std::string> from_files;  // the oldest first. These can be forgotten and read again
  std::set<std::string> damaged;       // rooms whose fault is logged already
} store;
RoomSource built_by_code;

// Looks for rooms/<level>/<room>.tmx.
std::map<std::string, files::Path> find_room_files() {
  std::map<std::string, files::Path> found;
  std::error_code fault;
  std::filesystem::recursive_directory_iterator entry(files::data("rooms"), fault), end;
  for (; !fault && entry != end; entry.increment(fault)) {
    if (entry->path().extension() != ".tmx") continue;
    const auto [known, is_new] = found.try_emplace(entry->path().stem().string(), entry->path());
    if (!is_new) log_fault("two files of one room: " + known->second.string() + ", " + entry->path().string());
  }
  return found;
}
const auto& room_files() {
  static const auto found = find_room_files();
  return found;
}
}  // namespace

// ---- Rooms by name -----------------------------------------------------------------------------

const std::string& Room::name() const {
  static const std::string none;
  return name_ ? *name_ : none;
}
Room room_named(std::string_view name) {
  static std::set<std::string, std::less<>> names;  // a set never moves its texts, and a Room points at one
  Room room;
  if (name.empty()) return room;
  auto found = names.find(name);
  if (found == names.end()) found = names.emplace(name).first;
  room.name_ = &*found;
  return room;
}

static bool is_built_by_code(Room room) {
  return room && built_by_code.rooms && std::ranges::count(built_by_code.rooms(), room);
}

bool room_has_file(Room room) {
  return store.rooms.contains(room.name()) || room_files().contains(room.name()) || is_built_by_code(room);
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

// ---- Reading rooms -----------------------------------------------------------------------------

// Notes that a room was read from its file. If there are too many of these, the oldest one is forgotten.
static void note_as_read(Room room) {
  constexpr std::size_t most = 40;  // enough to leave a level and come back without reading again
  if (store.from_files.size() == most) {
    store.rooms.erase(store.from_files.front());
    store.from_files.pop_front();
  }
  store.from_files.push_back(room.name());
}

static std::shared_ptr<const RoomData> read_map(Room room, const std::string& file) {
  const files::Text text = files::read(file);
  if (text.found != files::Found::whole) throw RoomError(file + ": cannot be read: " + text.fault);
  return parse_room(room, text.text, file);
}

std::shared_ptr<const RoomData> load_room(Room room) {
  const auto found = store.rooms.find(room.name());
  if (found != store.rooms.end()) return found->second;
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
  store.rooms[room.name()] = data;
  return data;
}

void forget_rooms() { store = {}; }

bool room_loads(Room room) {
  if (!room_has_file(room) || store.damaged.contains(room.name())) return false;
  try {
    return load_room(room) != nullptr;
  } catch (const RoomError& error) {
    log_fault(error.what());
    store.damaged.insert(room.name());
    return false;
  }
}

void add_room(RoomData data) {
  const std::string name = data.room.name();
  std::erase(store.from_files, name);  // the added one is never forgotten for another
  store.damaged.erase(name);
  store.rooms[name] = std::make_shared<const RoomData>(std::move(data));
}

void set_room_source(RoomSource source) { built_by_code = source; }
