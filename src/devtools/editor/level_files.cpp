#include "devtools/editor/level_files.h"

#include <algorithm>
#include <charconv>
#include <optional>
#include <stdexcept>

#include "devtools/editor/json.h"
#include "frame/utilities.h"
#include "sprites.h"

using outside::Json;

// ---- Writing -----------------------------------------------------------------------------------

static Json exact(double number) {  // 32, not 32.0
  return number == std::floor(number) ? Json(static_cast<std::int64_t>(number)) : Json(number);
}

static Json record_of(const obj_editorobject& object) {
  Json record = object.record.empty() ? Json::object() : Json::parse(object.record);
  record["x"] = exact(object.x);
  record["y"] = exact(object.y);
  record["object_index"] = object.object;
  record["ID"] = object.ID;
  const EditorObject* entry = editor_data.find(object.ID);
  if (entry && entry->keeps_scale_x) record["scale_x"] = exact(object.scale_x);
  if (entry && entry->keeps_scale_y) record["scale_y"] = exact(object.scale_y);
  return record;
}

// A deleted object sleeps as long as it can come back by "undo". In a room that is not shown, all objects sleep.
static bool is_deleted(const obj_editorobject& object, const EditorRoom& room) {
  return object.asleep() && &room == get_current_room();
}

std::string room_text(const EditorRoom& room) {
  Json instances = Json::array(), backgrounds = Json::array();
  for (const auto& object : room.instances)
    if (object.exists() && !is_deleted(*object.get(), room)) instances.push_back(record_of(*object.get()));
  for (const RoomLayer& layer : room.backgrounds)
    backgrounds.push_back({{"sprite_index", layer.sprite_index ? layer.sprite_index->name : ""},
                           {"depth", layer.depth}});
  const Json root = {{"width", room.width}, {"height", room.height},   {"x", exact(room.x)},
                     {"y", exact(room.y)},  {"instances", instances}, {"backgrounds", backgrounds},
                     {"tiles", Json::array()}};
  constexpr char end = '\0';  // belongs to the format of these files
  return root.dump(1) + end;
}

// ---- Reading -----------------------------------------------------------------------------------

static double read_scale(const Json& record, const char* key) {
  if (!record.contains(key)) return 1;
  const double scale = outside::number(record, key, -limits::most_scale, limits::most_scale);
  if (!limits::scale_is_allowed(scale)) throw std::runtime_error(concat("\"", key, "\" is out of range"));
  return scale;
}

static obj_editorobject& read_object(const Json& record) {
  const double x = outside::number(record, "x", -limits::farthest_place, limits::farthest_place);
  const double y = outside::number(record, "y", -limits::farthest_place, limits::farthest_place);
  const std::string name = outside::text(record, "object_index"), ID = outside::text(record, "ID");
  const EditorObject* entry = editor_data.find(ID);
  const double scale_x = entry && entry->keeps_scale_x ? read_scale(record, "scale_x") : 1;
  const double scale_y = entry && entry->keeps_scale_y ? read_scale(record, "scale_y") : 1;

  auto& object = make<obj_editorobject>(x, y);
  object.object = name;
  object.ID = ID;
  object.scale_x = scale_x;
  object.scale_y = scale_y;
  if (entry) {
    object.object_apply_values(*entry);
  } else {
    object.record = record.dump();
    object.mask = spr_solid;
  }
  put_to_sleep(object);
  return object;
}

static RoomLayer read_layer(const Json& record) {
  return {.sprite_index = sprite_named(outside::text(record, "sprite_index")),
          .depth = static_cast<int>(outside::number(record, "depth", -1e6, 1e6))};
}

std::unique_ptr<EditorRoom> read_room(std::string_view text, std::size_t number) {
  const Json root = outside::parse(text.substr(0, text.find('\0')));
  const double x = outside::number(root, "x", -limits::farthest_place, limits::farthest_place);
  const double y = outside::number(root, "y", -limits::farthest_place, limits::farthest_place);
  auto room = std::make_unique<EditorRoom>(x, y, number);
  room->width = static_cast<int>(outside::number(root, "width", 1, limits::longest_side));
  room->height = static_cast<int>(outside::number(root, "height", 1, limits::longest_side));
  for (const Json& record : outside::list(root, "backgrounds", limits::layers))
    room->backgrounds.push_back(read_layer(record));
  put_in_order(room->backgrounds);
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

// The number in a file's name, like 12 in "Room 12.json"
static std::optional<std::size_t> number_of(const files::Path& file) {
  constexpr std::string_view begin = "Room ";
  const std::string name = file.stem().string();
  if (!name.starts_with(begin)) return {};
  std::size_t number = 0;
  const auto [end, fault] = std::from_chars(name.data() + begin.size(), name.data() + name.size(), number);
  if (fault != std::errc() || end != name.data() + name.size()) return {};
  return number;
}

std::vector<files::Path> room_files(const EditorLevel& level) {
  std::vector<files::Path> found = files::list(rooms_folder(level), ".json");
  const auto key = [](const files::Path& file) {
    const std::optional<std::size_t> number = number_of(file);
    return std::pair(!number, number.value_or(0));  // files without a number come last
  };
  std::ranges::stable_sort(found, {}, key);
  return found;
}

std::vector<files::Path> foreign_files(const EditorLevel& level) {
  std::vector<files::Path> found = room_files(level);
  std::erase_if(found, [&](const files::Path& file) {
    const std::optional<std::size_t> number = number_of(file);
    return number && *number < level.rooms.size() && file == room_path(level, *number);
  });
  return found;
}
