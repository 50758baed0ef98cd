#pragma once
// What there is of each room, also while nobody is in it: its name, what its file says, and its scripts.

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/fields.h"
#include "engine/world.h"

// ---- Rooms by name ------------------------------------------------------------------------------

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
bool room_has_file(Room room);         // true also for a room that is built by code, see `RoomSource`
std::string room_file(Room room);      // its path; empty if there is none
std::vector<Room> rooms_with_files();  // sorted by name
std::vector<Room> all_rooms();         // also those that are built by code

// ---- What a room's file says --------------------------------------------------------------------

struct PlacedField {
  std::string name;
  FieldText text;
  bool early = false;  // "early.elite": written before `create` only, all others once more after it
};

// Things that the game adds to those of a room file, such as pieces of terrain, have this number and higher ones.
inline constexpr int first_added_object = 1 << 23;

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

inline constexpr int cell = 32;  // side of a tile

// Bits that are added to a tile's number to mirror it: first along its falling diagonal, then left to
// right, then top to bottom.
inline constexpr int tile_mirrored = 1 << 30, tile_upside_down = 1 << 29, tile_diagonal = 1 << 28;
inline constexpr int tile_turns = tile_mirrored | tile_upside_down | tile_diagonal;

// A layer of tiles, of decorations, or of one picture that repeats: a background.
struct Layer {
  std::string name;
  double depth = 0;
  double x = 0, y = 0, hspeed = 0, vspeed = 0;  // the speeds in pixels a frame
  double alpha = 1;
  bool visible = true;

  Sprite sprite;  // of a background
  double frame = 0, frame_speed = 0;
  bool repeat_x = true, repeat_y = true, stretch = false;
  Colour tint = white;
  LayerRow (*row_look)(double y) = nullptr;  // of the row at this place on the screen; nullptr: all are plain

  std::string tileset;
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

// ---- What the game adds to the files ------------------------------------------------------------

// The code of one room, beside what its file says. Its scripts run after those of the same names in RoomData.
struct RoomScripts {
  const char* room;
  void (*start)() = nullptr;
  void (*created)(Instance&, int object) = nullptr;
};
std::vector<RoomScripts> set_room_scripts(std::vector<RoomScripts> scripts);  // returns the old ones

// The source of rooms that are built by code instead of read from a file.
struct RoomSource {
  const std::vector<Room>& (*rooms)() = nullptr;
  RoomData (*build)(Room room) = nullptr;  // throws a RoomError
};
void set_room_source(RoomSource source);

// Sets the function that turns a map's layer "terrain", which is not drawn itself, into objects and other layers.
void set_terrain(void (*build)(RoomData& room));

// ---- Reading and writing rooms ------------------------------------------------------------------

// Reads a Tiled map, unless the room is still at hand. Throws a RoomError with file, line or object.
std::shared_ptr<const RoomData> load_room(Room room);
std::shared_ptr<const RoomData> parse_room(Room room, const std::string& text, const std::string& file);
bool room_loads(Room room);  // whether it can be entered; the fault of a damaged file is logged once
void add_room(RoomData data);  // one without a file, for tests
void forget_rooms();           // so that their files are read anew

// Returns the text of a map with the tiles of `layer` in its layer of that name. `layer.tileset` has to
// be one of the map's. The map becomes as large as the layer; the rest of the text does not change.
std::string with_tiles(const std::string& map, const std::string& file, const Layer& layer);
