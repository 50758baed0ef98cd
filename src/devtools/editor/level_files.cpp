/*
 * Converts rooms to JSON texts and back, and finds the files that hold them. room_text() writes a
 * room; read_room() checks a text and builds a room whose objects are asleep. Both look objects up
 * in `editor_data`: a known ID takes its looks from there, while an unknown one carries its record
 * along for the next save. File names come from the number of a room, by which the files are also
 * sorted.
 */
#include "devtools/editor/level_files.h"

#include <algorithm>
#include <charconv>
#include <set>
#include <stdexcept>

#include "devtools/editor/json.h"
#include "frame/utilities.h"
#include "sprites.h"

using outside::Json;

// ---- Writing -----------------------------------------------------------------------------------

static Json plain(double number) {  // 32, not 32.0
  return number == std::floor(number) ? Json(static_cast<std::int64_t>(number)) : Json(number);
}

static Json record_of(const obj_editorobject& object) {
  // Starting from the kept record preserves keys that the editor does not use. An unknown object
  // with a "scale_x" of 2 is read with scale 1, but the 2 stays in its record and is saved again,
  // because without an entry the scales below are not written.
  Json record = object.record.empty() ? Json::object() : Json::parse(object.record);
  record["x"] = plain(object.x);
  record["y"] = plain(object.y);
  record["object_index"] = object.object;
  record["ID"] = object.ID;
  const EditorObject* entry = editor_data.find(object.ID);
  if (entry && entry->keeps_scale_x) record["scale_x"] = plain(object.scale_x);
  if (entry && entry->keeps_scale_y) record["scale_y"] = plain(object.scale_y);
  return record;
}

static Json record_of(const RoomLayer& layer) {
  return {{"sprite_index", layer.sprite_index->name}, {"depth", layer.depth}};
}

// A deleted object sleeps as long as it can come back by "undo". In a room that is not shown, all objects sleep.
static bool is_deleted(const obj_editorobject& object, const EditorRoom& room) {
  return object.asleep() && &room == get_current_room();
}

std::string room_text(const EditorRoom& room) {
  Json instances = Json::array(), backgrounds = Json::array();
  for (const auto& object : room.instances)
    if (object.exists() && !is_deleted(*object.get(), room)) instances.push_back(record_of(*object.get()));
  for (const RoomLayer& layer : room.backgrounds) backgrounds.push_back(record_of(layer));
  // The tiles are written as an empty list, whatever the room holds.
  const Json root = {{"x", plain(room.x)}, {"y", plain(room.y)}, {"width", room.width}, {"height", room.height},
                     {"instances", instances}, {"backgrounds", backgrounds}, {"tiles", Json::array()}};
  constexpr char end = '\0';  // belongs to the format of these files
  return root.dump(1) + end;
}

// ---- Reading -----------------------------------------------------------------------------------

static double read_coordinate(const Json& record, const char* key) {
  return outside::number(record, key, -limits::farthest_place, limits::farthest_place);
}

// A scale that is not kept, or that the file does not name, is 1.
static double read_scale(const Json& record, const char* key, bool is_kept) {
  if (!is_kept || !record.contains(key)) return 1;
  // This range lets scales near 0 through, which the next check refuses: -2 is allowed, 0.01 is
  // not, being less than 1/32.
  const double scale = outside::number(record, key, -limits::most_scale, limits::most_scale);
  if (!limits::scale_is_allowed(scale)) throw std::runtime_error(concat("\"", key, "\" is out of range"));
  return scale;
}

// Reads all values first: a faulty one throws, and then no object may have been made.
static obj_editorobject& read_object(const Json& record) {
  const double x = read_coordinate(record, "x"), y = read_coordinate(record, "y");
  const std::string name = outside::text(record, "object_index"), ID = outside::text(record, "ID");
  const EditorObject* entry = editor_data.find(ID);
  const double scale_x = read_scale(record, "scale_x", entry && entry->keeps_scale_x);
  const double scale_y = read_scale(record, "scale_y", entry && entry->keeps_scale_y);

  auto& object = make<obj_editorobject>(x, y);
  object.object = name;
  object.ID = ID;
  object.scale_x = scale_x;
  object.scale_y = scale_y;
  if (entry) {
    object.object_apply_values(*entry);
  } else {
    // record_of() builds on this text when the room is saved. With no entry to give a mask, the
    // object gets a fixed one.
    object.record = record.dump();
    object.mask = spr_solid;
  }
  // Only the objects of the shown room are awake, and this room is not shown yet.
  put_to_sleep(object);
  return object;
}

static RoomLayer read_layer(const Json& record) {
  // The range keeps the cast to int defined. Fractions are cut off, so 0.5 becomes 0, which
  // put_in_order() then replaces: depths 0 and 5 become 1 and 2.
  return {.sprite_index = sprite_named(outside::text(record, "sprite_index")),
          .depth = static_cast<int>(outside::number(record, "depth", -1e6, 1e6))};
}

std::unique_ptr<EditorRoom> read_room(std::string_view text, std::size_t number) {
  // Without a zero byte, find() gives npos, and substr() takes the whole text.
  const Json root = outside::parse(text.substr(0, text.find('\0')));
  const double x = read_coordinate(root, "x"), y = read_coordinate(root, "y");
  auto room = std::make_unique<EditorRoom>(x, y, number);
  room->width = static_cast<int>(outside::number(root, "width", 1, limits::longest_side));
  room->height = static_cast<int>(outside::number(root, "height", 1, limits::longest_side));
  for (const Json& record : outside::list(root, "backgrounds", limits::layers))
    room->backgrounds.push_back(read_layer(record));
  put_in_order(room->backgrounds);
  // The layers are read before this, while there are no objects to clean up. If a record is
  // faulty, the objects made before it are already in `instances`, where remove_objects() finds
  // them.
  try {
    for (const Json& record : outside::list(root, "instances", limits::objects))
      room->instances.emplace_back(read_object(record));
  } catch (const std::runtime_error&) {
    remove_objects(*room);
    throw;
  }
  return room;
}

// ---- Places ------------------------------------------------------------------------------------

files::Path rooms_folder(const EditorLevel& level) { return files::save_folder() / "levels" / level.name / "rooms"; }

files::Path room_path(const EditorLevel& level, std::size_t number) {
  return rooms_folder(level) / concat("Room ", number, ".json");
}

// Sorts files by the number in their names, like 12 in "Room 12.json". Those without one come last.
static std::pair<bool, std::size_t> sort_key(const files::Path& file) {
  // false sorts before true, so the numbered files come first: 2, 12, then the rest.
  constexpr std::pair last(true, std::size_t{0});
  constexpr std::string_view begin = "Room ";
  const std::string name = file.stem().string();
  if (!name.starts_with(begin)) return last;
  std::size_t number = 0;
  const auto [end, fault] = std::from_chars(name.data() + begin.size(), name.data() + name.size(), number);
  // Digits must fill the rest of the name: "Room 1a" stops too early, and a number too large for
  // size_t sets `fault`. Both come last.
  const bool is_number = fault == std::errc() && end == name.data() + name.size();
  return is_number ? std::pair(false, number) : last;
}

std::vector<files::Path> room_files(const EditorLevel& level) {
  std::vector<files::Path> found = files::list(rooms_folder(level), ".json");
  // The sort is stable, so files with equal keys keep the order in which files::list() gave them.
  std::ranges::stable_sort(found, {}, sort_key);
  return found;
}

std::vector<files::Path> foreign_files(const EditorLevel& level) {
  std::set<files::Path> own;
  // With two rooms, "Room 0.json" and "Room 1.json" are own files. "Room 2.json" is foreign, and
  // so is "Room 01.json", because paths are compared and not numbers.
  for (std::size_t number = 0; number < level.rooms.size(); ++number) own.insert(room_path(level, number));
  std::vector<files::Path> found = room_files(level);
  std::erase_if(found, [&](const files::Path& file) { return own.contains(file); });
  return found;
}
