#pragma once
// A level as the editor holds it: rooms, each with its own objects and layers. One room is shown; the objects of all
// others are asleep. These levels are no maps of the game's, and nobody plays them yet.

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "devtools/editor/catalogue.h"
#include "devtools/editor/layers.h"
#include "engine/world.h"
#include "frame/own_files.h"

// Limits for the editor as well as for files, so that each saved level can be loaded again.
namespace limits {
inline constexpr std::size_t rooms = 256, objects = 20'000, layers = 64;
inline constexpr int least_width = screen_width, least_height = screen_height;  // to which a room can be dragged
inline constexpr int longest_side = 131'072;                                    // of a room, in pixels
inline constexpr double farthest_place = 1e6, least_scale = 1 / 32.0, most_scale = 4096;
inline double clamp_place(double place) { return std::clamp(place, -farthest_place, farthest_place); }
inline bool scale_is_allowed(double scale) { return std::abs(scale) >= least_scale && std::abs(scale) <= most_scale; }
}  // namespace limits

struct EditorRoom;

// A placed object. It stands for a kind of the game, which the editor never makes.
struct obj_editorobject : Instance, OnGrid {
  KIND(obj_editorobject, Instance)
  std::string object;  // the name of the kind for which it stands
  std::string ID;      // of the object's entry in the catalogue
  std::string record;  // its entry in the file, which is saved as it was if the catalogue does not know its ID
  bool selected = false;

  obj_editorobject() { frame_speed = 0; }
  void draw() override;
  void object_apply_values(const EditorObject& entry);
  void clamp_to_room(const EditorRoom& room);  // an object larger than the room sticks out at the left or top
};

struct EditorRoom {
  EditorRoom(double x, double y, std::size_t number);
  double x, y;
  int width, height;
  std::string name;  // "Room 0"; its file is called so
  std::vector<Ref<obj_editorobject>> instances;
  std::vector<RoomLayer> backgrounds, tiles;

  double right() const { return x + width; }
  double bottom() const { return y + height; }
  bool holds(Point at) const { return at.x >= x && at.x <= right() && at.y >= y && at.y <= bottom(); }
};

struct EditorLevel {
  const std::string name = "Default";  // also that of its folder
  std::vector<std::unique_ptr<EditorRoom>> rooms;
  EditorRoom* current_room = nullptr;        // the one that is shown
  std::map<std::string, OwnFile> own_files;  // by name, which it was loaded from or saved to
  bool changed = false;                      // has unsaved changes

  EditorRoom& add_room(double x, double y);
};
std::unique_ptr<EditorLevel> new_empty_level();
void remove_objects(const EditorRoom& room);

inline std::unique_ptr<EditorLevel> current_level;  // the open level, set by New and Load (saving.cpp); null: none
inline EditorRoom* get_current_room() { return current_level ? current_level->current_room : nullptr; }
