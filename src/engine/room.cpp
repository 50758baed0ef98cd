/*
 * Keeps the current room with its layers and carries the world from one room to the next.
 * `go_to_room` and its like only leave a request in `rooms`; `change_room_now` takes it up, and
 * `enter` loads the data, ends what stays behind, builds the placed instances and runs the start
 * handlers. `begin_game` takes the same path from an emptied world. The `read_field` functions
 * turn the text of a room file into typed values, and report unusable text by a RoomError, which
 * `set_fields` logs.
 */
#include "engine/room.h"

#include <algorithm>
#include <charconv>
#include <map>
#include <set>

#include "engine/files.h"
#include "engine/world_inside.h"

namespace {
struct Rooms {
  std::set<std::string, std::less<>> names;  // nodes stay where they are: a Room points at one
  std::vector<RoomScripts> scripts;
  const Kind* first_kind = nullptr;

  Room now, before, wanted, first;
  std::shared_ptr<const RoomData> data;
  std::vector<Layer> layers;
  std::function<void()> on_restart;
  bool restart = false, end = false, started = false;
} rooms;
}  // namespace

// ---- Names -------------------------------------------------------------------------------------

const std::string& Room::name() const {
  static const std::string none;
  return name_ ? *name_ : none;
}
// Each name is stored once, so Rooms of the same name share one pointer. Whether such a room can
// be loaded shows only in `enter`.
Room room_named(std::string_view name) {
  Room room;
  if (name.empty()) return room;
  auto found = rooms.names.find(name);
  if (found == rooms.names.end()) found = rooms.names.emplace(name).first;
  room.name_ = &*found;
  return room;
}

// ---- Fields ------------------------------------------------------------------------------------

bool Instance::set_field(std::string_view field, const FieldText& text) {
  return set_one_of("depth, sprite, mask, frame, frame_speed, alpha, tint, visible, persistent, angle", field, text,
                    depth, sprite, mask, frame, frame_speed, alpha, tint, visible, persistent, angle);
}

void read_field(const FieldText& text, double& field) {
  const char* end = text.text.data() + text.text.size();
  double value = 0;
  // The whole text must be used up: "12px" and an empty text throw, and `field` keeps its value.
  if (auto [at, fault] = std::from_chars(text.text.data(), end, value); fault != std::errc{} || at != end)
    throw RoomError("\"" + text.text + "\" is not a number");
  field = value;
}
void read_field(const FieldText& text, int& field) {
  double value = 0;
  read_field(text, value);
  // By way of double, "1e3" gives 1000 and "2.5" throws. The limit of 2e9 keeps the cast within a
  // 32-bit int.
  if (value != std::floor(value) || std::abs(value) > 2e9) throw RoomError("\"" + text.text + "\" is not a whole number");
  field = static_cast<int>(value);
}
void read_field(const FieldText& text, bool& field) {
  if (text.text == "true" || text.text == "1")
    field = true;
  else if (text.text == "false" || text.text == "0")
    field = false;
  else
    throw RoomError("\"" + text.text + "\" is neither true nor false");
}
void read_field(const FieldText& text, std::string& field) { field = text.text; }
void read_field(const FieldText& text, Sprite& field) {
  Sprite sprite = sprite_named(text.text);
  if (!sprite && !text.text.empty()) throw RoomError("there is no sprite \"" + text.text + "\"");
  field = sprite;
}
void read_field(const FieldText& text, Room& field) { field = room_named(text.text); }
void read_field(const FieldText& text, Kind*& field) {
  Kind* kind = kind_named(text.text);
  if (!kind && !text.text.empty()) throw RoomError("there is no kind \"" + text.text + "\"");
  field = kind;
}
void read_field(const FieldText& text, Id& field) { field = text.object; }
void read_field(const FieldText& text, Colour& field) {
  // "#aarrggbb" or "#rrggbb", as Tiled writes them
  unsigned value = 0;
  std::string_view digits = text.text;
  if (digits.starts_with('#')) digits.remove_prefix(1);
  auto [at, fault] = std::from_chars(digits.data(), digits.data() + digits.size(), value, 16);
  if (fault != std::errc{} || at != digits.data() + digits.size() || (digits.size() != 6 && digits.size() != 8))
    throw RoomError("\"" + text.text + "\" is not a colour");
  // "#80ff0000" gives red 255, green 0, blue 0 and alpha 128; with six digits alpha is 255.
  auto byte = [&](int shift) { return static_cast<std::uint8_t>(value >> shift); };
  field = {byte(16), byte(8), byte(0), digits.size() == 8 ? byte(24) : std::uint8_t(255)};
}
// "a, b,,c," gives "a", "b", "" and "c": an empty part counts between commas, but not after the
// last one. Each part keeps the object of the whole.
std::vector<FieldText> split_field(const FieldText& text) {
  std::vector<FieldText> parts;
  std::size_t from = 0;
  while (from < text.text.size()) {
    std::size_t comma = std::min(text.text.find(',', from), text.text.size());
    std::string part = text.text.substr(from, comma - from);
    part.erase(0, part.find_first_not_of(' '));
    part.erase(part.find_last_not_of(' ') + 1);
    parts.push_back({part, text.object});
    from = comma + 1;
  }
  return parts;
}

// ---- Layers ------------------------------------------------------------------------------------

int Layer::tile(int column, int row) const {
  if (column < 0 || row < 0 || column >= columns || row >= rows) return 0;
  return tiles[static_cast<std::size_t>(row) * columns + column];
}
void Layer::set_tile(int column, int row, int tile) {
  if (column < 0 || row < 0 || column >= columns || row >= rows) return;
  tiles[static_cast<std::size_t>(row) * columns + column] = tile;
}
// The pointer holds until `add_layer` lets the vector grow or `enter` replaces the layers.
Layer* layer_named(std::string_view name) {
  for (Layer& layer : rooms.layers)
    if (layer.name == name) return &layer;
  return nullptr;
}
Layer& layer(std::string_view name) {
  static Layer nowhere;
  if (Layer* found = layer_named(name)) return *found;
  // Emptied at each miss, so that nothing written to it reaches the next caller.
  return nowhere = {};
}
std::vector<Layer>& all_layers() { return rooms.layers; }
Layer& add_layer(Layer layer) { return rooms.layers.emplace_back(std::move(layer)); }

// ---- Going -------------------------------------------------------------------------------------

Room current_room() { return rooms.now; }
Room previous_room() { return rooms.before; }
int room_width() { return rooms.data ? rooms.data->width : 960; }
int room_height() { return rooms.data ? rooms.data->height : 540; }

void set_room_scripts(std::vector<RoomScripts> scripts) { rooms.scripts = std::move(scripts); }
void set_room_first(const Kind& kind) { rooms.first_kind = &kind; }

void go_to_room(Room room) { rooms.wanted = room; }
void restart_room() { rooms.wanted = rooms.now; }
Room requested_room() { return rooms.wanted; }

// Called before `create` with `early` true, which sets all fields, and after it with false, which
// skips those marked early. Only the first call logs, so a bad field is not reported twice; the
// fields after it are still set.
static void set_fields(Instance& instance, const Placed& placed, Room room, bool early) {
  for (const PlacedField& field : placed.fields) {
    if (field.early && !early) continue;
    auto complain = [&](const std::string& what) {
      log_line(room.name() + ": object " + std::to_string(placed.object) + " (" + placed.kind_name + "): " + what);
    };
    try {
      if (!instance.set_field(field.name, field.text) && early) complain("has no field \"" + field.name + "\"");
    } catch (const RoomError& error) {
      if (early) complain(field.name + ": " + error.what());
    }
  }
}

static void enter(Room room) {
  World& world = World::now();
  std::shared_ptr<const RoomData> data;
  try {
    // Loading comes before anything is changed: if it fails with a RoomError, the old room goes on
    // as it was.
    data = load_room(room);
  } catch (const RoomError& error) {
    log_line(error.what());
    return;
  }

  // Leaving
  world.phase("room end", world.everyone, [](Instance& one) { one.room_end(); });
  std::vector<Instance*> there = world.everyone;
  for (Instance* one : there)
    if (!one->persistent) world.end(*one);

  // Entering
  rooms.before = rooms.now;
  rooms.now = room;
  rooms.data = data;
  // Copied, so that `set_tile` and other changes leave the loaded data as it was.
  rooms.layers = data->layers;
  // Ages below this belong to instances that came along; the sort further down relies on it.
  const std::uint64_t first_new = world.next_age;
  auto scripts = std::find_if(rooms.scripts.begin(), rooms.scripts.end(), [&](auto& one) { return room == one.room; });
  const bool scripted = scripts != rooms.scripts.end();

  for (const Placed& placed : data->placed) {
    Id id = placed_id(room.name(), placed.object);
    if (!placed.kind || find(id)) continue;  // a carried one is not made a second time
    Instance& instance = world.add(*placed.kind, placed.x, placed.y, id);
    instance.scale_x = placed.scale_x;
    instance.scale_y = placed.scale_y;
    instance.angle = placed.angle;
    set_fields(instance, placed, room, true);
    instance.create();
    // `create` may end its own instance. If it lives, the second pass puts back those values not
    // marked early that `create` has overwritten.
    if (!instance.alive()) continue;
    set_fields(instance, placed, room, false);
    if (scripted && scripts->created) scripts->created(instance, placed.object);
  }
  if (data->start) data->start();
  if (scripted && scripts->start) scripts->start();
  if (!rooms.started) {
    rooms.started = true;
    for (Instance* one : std::vector(world.everyone))
      if (one->awake()) one->game_start();
  }

  // Room starts: the first kind, then who came along, then the new ones.
  std::vector<Instance*> order = world.everyone;
  // With `first_new` 500, a carried instance of age 40 ranks 1 and a new one of age 500 ranks 2;
  // the first kind and its children rank 0 at any age. The sort is stable, so each rank keeps the
  // order of `everyone`.
  std::stable_sort(order.begin(), order.end(), [&](Instance* a, Instance* b) {
    auto rank = [&](Instance* one) {
      if (rooms.first_kind && one->own_kind().is(*rooms.first_kind)) return 0;
      return one->age() < first_new ? 1 : 2;
    };
    return rank(a) < rank(b);
  });
  for (Instance* one : order)
    if (one->awake()) one->room_start();
}

void change_room_now() {
  std::string chain;
  for (int links = 0; rooms.wanted; ++links) {
    // Cleared before `enter`, so that a request made in there survives and the loop takes it next.
    Room next = std::exchange(rooms.wanted, {});
    chain += (links ? " > " : "") + next.name();
    // `links` counts from 0, so 17 requests in a row are taken up; the 18th throws before its room
    // is entered.
    if (links > 16) throw std::logic_error("rooms ask for each other without end: " + chain);
    enter(next);
  }
  if (rooms.restart) {
    // Cleared first, because `begin_game` calls this function again and would otherwise restart
    // without end.
    rooms.restart = false;
    begin_game(rooms.first, rooms.on_restart);
  }
}

void begin_game(Room first_room, std::function<void()> on_restart) {
  empty_world();
  rooms.first = first_room;
  rooms.on_restart = std::move(on_restart);
  rooms.now = rooms.before = rooms.wanted = {};
  rooms.started = false;
  if (rooms.on_restart) rooms.on_restart();
  // Comes after `on_restart`, so a room requested there is overridden.
  go_to_room(first_room);
  change_room_now();
}
void restart_game() { rooms.restart = true; }
bool restart_requested() { return rooms.restart; }
void end_game() { rooms.end = true; }
bool end_requested() { return rooms.end; }
