#pragma once
// Rooms: what a room file holds, how the world moves from one to the next, and the layers that lie
// in the room of the moment.
//
//   go_to_room(room_named("tower_1"));   happens after the last phase of this frame
//   layer("Tiles_1").visible = false;    a missing layer is written to in vain

#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/world.h"

// A room by its name, whether there is a file of it or not. Cheap to copy and to compare.
class Room {
 public:
  Room() = default;
  explicit operator bool() const { return name_; }
  const std::string& name() const;  // empty for none
  bool operator==(const Room& other) const = default;
  bool operator==(std::string_view name) const { return this->name() == name; }

 private:
  friend Room room_named(std::string_view);
  const std::string* name_ = nullptr;  // interned
};
Room room_named(std::string_view name);
bool room_has_file(Room room);         // or a place in the second source
std::string room_file(Room room);      // its path; empty when there is none
std::vector<Room> rooms_with_files();  // sorted by name
std::vector<Room> all_rooms();         // also those of the second source, see set_room_source

// ---- What a room file says ---------------------------------------------------------------------

// The text of one field in a room file. `read_field` turns it into a value of the field's own type
// and throws a RoomError where it cannot.
struct FieldText {
  std::string text;
  Id object;  // for a field that names another placed object
};

struct RoomError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

void read_field(const FieldText& text, double& field);
void read_field(const FieldText& text, int& field);
void read_field(const FieldText& text, bool& field);
void read_field(const FieldText& text, std::string& field);
void read_field(const FieldText& text, Sprite& field);
void read_field(const FieldText& text, Room& field);
void read_field(const FieldText& text, Kind*& field);
void read_field(const FieldText& text, Id& field);
void read_field(const FieldText& text, Colour& field);
std::vector<FieldText> split_field(const FieldText& text);  // at commas
template <class T, unsigned changes>
void read_field(const FieldText& text, Tracked<T, changes>& field) {
  T value = field;
  read_field(text, value);
  field = value;
}
template <class T>
void read_field(const FieldText& text, std::vector<T>& field) {
  field.clear();
  for (const FieldText& part : split_field(text)) read_field(part, field.emplace_back());
}

// For FIELDS: `names` is the macro's own text, "targetRoom, targetDoor".
template <class... Fields>
bool set_one_of(std::string_view names, std::string_view wanted, const FieldText& text, Fields&... fields) {
  auto next = [&names] {
    std::size_t comma = names.find(',');
    std::string_view name = names.substr(0, comma);
    names.remove_prefix(comma == names.npos ? names.size() : comma + 1);
    name.remove_prefix(name.find_first_not_of(' '));
    return name.substr(0, name.find_last_not_of(' ') + 1);
  };
  bool set = false;
  ((next() == wanted ? (read_field(text, fields), set = true) : false), ...);
  return set;
}

struct PlacedField {
  std::string name;
  FieldText text;
  bool early = false;  // "early.elite": written before `create` only
};

struct Placed {
  int object = 0;  // its number in the room file: the identity is (room, object)
  Kind* kind = nullptr;
  std::string kind_name;
  double x = 0, y = 0, scale_x = 1, scale_y = 1, angle = 0;
  std::vector<PlacedField> fields;
};

// A picture in the room that nobody touches. Its place is that in its layer. In a room file it is an
// object without a class: a picture, or a point with the property "sprite" (and "scale_x", "scale_y").
struct Decoration {
  Sprite sprite;
  double x = 0, y = 0, scale_x = 1, scale_y = 1, angle = 0;
};

// How one row of pixels of a background is drawn.
struct LayerRow {
  double shift = 0;  // to the right
  Colour tint = white;
};

// A layer of tiles, of decorations, or of one picture that repeats.
struct Layer {
  std::string name;
  double depth = 0;
  double x = 0, y = 0, hspeed = 0, vspeed = 0;
  double alpha = 1;
  bool visible = true;

  Sprite sprite;  // the picture, for a background
  double frame = 0, frame_speed = 0;
  bool repeat_x = true, repeat_y = true, stretch = false;
  Colour tint = white;
  LayerRow (*row_look)(double y) = nullptr;  // by its place on the screen; nothing: all rows lie as they are

  std::string tileset;  // for tiles
  int columns = 0, rows = 0;
  std::vector<int> tiles;  // 0: empty; else 1 + its place in the tileset, and how it is turned

  std::vector<Decoration> decorations;

  bool background() const { return tiles.empty(); }
  int tile(int column, int row) const;  // 0 outside
  void set_tile(int column, int row, int tile);
};

// A room file as it was read. Never changed by play.
struct RoomData {
  Room room;
  int width = 960, height = 540;
  std::string theme;           // whose ground and backgrounds it wears: its folder's name, unless the map says another
  std::vector<Placed> placed;  // in file order
  std::vector<Layer> layers;
  Layer terrain;                // the layer of that name, see set_terrain
  std::function<void()> start;  // its start script
  std::function<void(Instance&, int object)> created;  // see RoomScripts
};

inline constexpr int cell = 32;  // side of a tile

// How a tile is turned, added to its number: first along its falling diagonal, then left to right, then
// top to bottom.
inline constexpr int tile_mirrored = 1 << 30, tile_upside_down = 1 << 29, tile_diagonal = 1 << 28;
inline constexpr int tile_turns = tile_mirrored | tile_upside_down | tile_diagonal;

// Reads a Tiled map; kept until `forget_rooms`. Throws a RoomError with file, line or object.
std::shared_ptr<const RoomData> load_room(Room room);
std::shared_ptr<const RoomData> parse_room(Room room, const std::string& text, const std::string& file);
void forget_rooms();
// Whether it can be gone to. The fault of a damaged file is logged, once.
bool room_loads(Room room);

// The text of a map with other tiles in one of its layers, named by `layer.name`, and painted with the
// tileset `layer.tileset`. The map becomes as large as the layer; all else stays letter by letter.
std::string with_tiles(const std::string& map, const std::string& file, const Layer& layer);

// A map's layer "terrain" is not drawn: this turns it into placed things and other layers.
void set_terrain(void (*build)(RoomData& room));

// A second source of rooms. It is asked only for one that has no file.
struct RoomSource {
  const std::vector<Room>& (*rooms)() = nullptr;
  RoomData (*build)(Room room) = nullptr;  // throws a RoomError
};
void set_room_source(RoomSource source);

// A room that has no file, for tests. It can be gone to like any other.
void add_room(RoomData data);

// What is more than a value in a room file is a function here, found by the room's name. Creation
// scripts run for one placed object after its `create` and fields.
struct RoomScripts {
  const char* room;
  void (*start)() = nullptr;                    // after all placed instances were made
  void (*created)(Instance&, int object) = nullptr;  // for each placed instance
};
std::vector<RoomScripts> set_room_scripts(std::vector<RoomScripts> scripts);  // gives back the old ones

// ---- Going from room to room -------------------------------------------------------------------

Room current_room();
Room previous_room();
int room_width();
int room_height();

// Who of the room file this is, for a complaint about its fields: "tower_1: object 12 (obj_door)"
std::string placed_name(const Instance& instance);
// Asked of every placed instance before the first `room_start`, and logged: a line for each that has a
// complaint. What has a scale of 0 is named here, and not made.
const std::vector<std::string>& room_complaints();

// 26. A requested change happens after the last phase of the frame. The last request wins.
// 27. Leaving: every `room_end`; only then is `persistent` read; the others are cleaned up.
// 28. Entering: for each placed instance in file order its defaults, fields, `create`, fields once more,
//     creation script. Then the room's start script. Then every `room_start`: persistent instances
//     first, those of `set_room_first` first of all. Who is put to sleep by one of them has his all the
//     same; who is frozen has it when his freezer thaws him.
// 29. A change requested on the way follows as soon as the entry is complete, before anything is drawn.
//     A chain of more than 16 is an error with the names in it.
// 25. Who is asleep or frozen hears of none of it, and goes with the room unless persistent.
// 22. A placed instance that was carried along is not made a second time.
// 31. Nothing that play does to a room outlives the visit.
void go_to_room(Room room);
void restart_room();
Room requested_room();  // none: no change is due
void change_room_now();  // for the main loop and tests: enters the requested room, if any
// Whose `room_start` comes before all others: the player's. Gives the kind that it was before.
const Kind* set_room_first(const Kind* kind);

// 32. A game begins with nobody there and no sound. `on_restart` runs before its first room is entered:
//     fresh globals. `game_start` runs once, after the first room's creations.
// `restart_game` does the same again, after a frame in which `app::may_end`.
void begin_game(Room first_room, std::function<void()> on_restart = {});
void restart_game();
bool restart_requested();
void end_game();
bool end_requested();

// ---- Layers of the room of the moment ----------------------------------------------------------

Layer& layer(std::string_view name);  // a layer without effect when there is none of that name
Layer* layer_named(std::string_view name);
std::vector<Layer>& all_layers();
Layer& add_layer(Layer layer);
void move_layers();  // by their speeds, at the end of each frame

// ---- The view ----------------------------------------------------------------------------------

// The part of the room that is seen. Its place may be fractional or negative; only the final picture
// snaps to whole pixels.
struct View {
  double x = 0, y = 0, width = 960, height = 540;
  Box box() const { return {pixel(x), pixel(y), pixel(x + width) - 1, pixel(y + height) - 1}; }
  bool operator==(const View&) const = default;
};
inline View view;
