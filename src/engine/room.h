#pragma once
// Rooms: what a room file holds, how the world moves from one to the next, and the layers and the view of the current
// room. A game begins in one room, and goes on until `end_game`.
//
//   go_to_room(room_named("tower_1"));   happens after the last phase of this frame
//   layer("Tiles_1").visible = false;    no effect if there is no such layer

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/fields.h"
#include "engine/world.h"

// A room by its name, whether it has a file or not. Cheap to copy and to compare.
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
bool room_has_file(Room room);         // true also for a room that is built by code, see set_room_source
std::string room_file(Room room);      // its path; empty if there is none
std::vector<Room> rooms_with_files();  // sorted by name
std::vector<Room> all_rooms();         // also those that are built by code

// ---- What a room file says ---------------------------------------------------------------------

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

// A picture in a layer, which is only seen. Its place counts from the layer's. In a room file it is an
// object without a class: a picture, or a point with the property "sprite" (and "scale_x", "scale_y").
struct Decoration {
  Sprite sprite;
  double x = 0, y = 0, scale_x = 1, scale_y = 1, angle = 0;
};

// How one row of pixels of a background is drawn.
struct LayerRow {
  double shift = 0;  // pixels to the right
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
  LayerRow (*row_look)(double y) = nullptr;  // of the row at this place on the screen; nullptr: all are plain

  std::string tileset;  // for tiles
  int columns = 0, rows = 0;
  std::vector<int> tiles;  // 0: empty; else 1 + place in the tileset + bits of tile_turns

  std::vector<Decoration> decorations;

  bool background() const { return tiles.empty(); }
  int tile(int column, int row) const;  // 0 outside
  void set_tile(int column, int row, int tile);
};

// A room file as it was read. Never changed by play.
struct RoomData {
  Room room;
  int width = screen_width, height = screen_height;
  std::string theme;           // the set of ground and backgrounds: its folder's name, unless the map names another
  std::vector<Placed> placed;  // in file order
  std::vector<Layer> layers;
  Layer terrain;                // the map's layer "terrain", from which `set_terrain` makes objects and other layers
  std::function<void()> start;  // runs when all placed instances were made
  // Runs for each of them, after `create` and its fields. `object` is its number in the room file.
  std::function<void(Instance&, int object)> created;
};

inline constexpr int cell = 32;  // side of a tile

// Bits that are added to a tile's number to mirror it: first along its falling diagonal, then left to
// right, then top to bottom.
inline constexpr int tile_mirrored = 1 << 30, tile_upside_down = 1 << 29, tile_diagonal = 1 << 28;
inline constexpr int tile_turns = tile_mirrored | tile_upside_down | tile_diagonal;

// Reads a Tiled map; kept until `forget_rooms`. Throws a RoomError with file, line or object.
std::shared_ptr<const RoomData> load_room(Room room);
std::shared_ptr<const RoomData> parse_room(Room room, const std::string& text, const std::string& file);
void forget_rooms();
// True if the room can be entered. The fault of a damaged file is logged once.
bool room_loads(Room room);

// Returns the text of a map with the tiles of `layer` in its layer of that name. `layer.tileset` has to
// be one of the map's. The map becomes as large as the layer; the rest of the text does not change.
std::string with_tiles(const std::string& map, const std::string& file, const Layer& layer);

// Sets the function that turns a map's layer "terrain", which is not drawn itself, into placed objects
// and other layers.
void set_terrain(void (*build)(RoomData& room));

// The source of rooms that are built by code instead of read from a file.
struct RoomSource {
  const std::vector<Room>& (*rooms)() = nullptr;
  RoomData (*build)(Room room) = nullptr;  // throws a RoomError
};
void set_room_source(RoomSource source);

// Adds a room without a file, for tests.
void add_room(RoomData data);

// The code of one room, beside what its file says. Its scripts run after those of the same names in RoomData.
struct RoomScripts {
  const char* room;
  void (*start)() = nullptr;
  void (*created)(Instance&, int object) = nullptr;
};
std::vector<RoomScripts> set_room_scripts(std::vector<RoomScripts> scripts);  // returns the old ones

// ---- Going from room to room -------------------------------------------------------------------

Room current_room();
Room previous_room();
int room_width();
int room_height();

// Names a placed instance in a complaint about its fields: "tower_1: object 12 (obj_door)"
std::string placed_name(const Instance& instance);
// Mistakes among the room's placed objects, a line each, which are also logged: what `complaint` says of
// an instance before the first `room_start`, and objects with a scale of 0, which are not made.
const std::vector<std::string>& room_complaints();

// Requests a change of room, which happens after the last phase of the frame. The last request wins.
//
// 1. Every `room_end` of the old room runs.
// 2. All instances that are not `persistent` are removed, also those asleep or frozen. Nothing that play has changed in
//    the room outlives the visit.
// 3. The new room's placed instances are made, in the order of its file. Each gets its fields, `create`, its fields
//    once more, and its creation script. One that was carried along is not made again.
// 4. The room's start script runs.
// 5. Every `room_start` runs: first for the kind of `set_room_first`, then for the other persistent instances, then for
//    the rest. An instance that is asleep gets none, and a frozen one gets it when it thaws.
//
// A change that is requested meanwhile follows before anything is drawn. More than 16 in a row are an error that names
// them.
void go_to_room(Room room);
void restart_room();
Room requested_room();  // unset: no change is due
void change_room_now();  // for the main loop and tests: enters the requested room, if any
// Sets the kind whose `room_start` comes first: the player's. Returns the previous one.
const Kind* set_room_first(const Kind* kind);

// ---- The game ----------------------------------------------------------------------------------

// Begins a game without any instance or sound. `on_restart` runs before the first room is entered, to
// reset the globals. `game_start` runs once, after the first room's instances were made. `restart_game`
// does all of it again, as soon as everything is saved.
void begin_game(Room first_room, std::function<void()> on_restart = {});
void restart_game();
bool restart_requested();
void end_game();
bool end_requested();

// ---- Layers of the current room ----------------------------------------------------------------

Layer& layer(std::string_view name);  // without effect if there is none of that name
Layer* layer_named(std::string_view name);
std::vector<Layer>& all_layers();
Layer& add_layer(Layer layer);
void move_layers();  // by their speeds, at the end of each frame

// ---- The view ----------------------------------------------------------------------------------

// The part of the room that is seen. Its place may be fractional or negative; only the final picture
// snaps to whole pixels.
struct View {
  double x = 0, y = 0, width = screen_width, height = screen_height;
  Box box() const { return {pixel(x), pixel(y), pixel(x + width) - 1, pixel(y + height) - 1}; }
  bool operator==(const View&) const = default;
};
inline View view;
