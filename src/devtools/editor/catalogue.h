#pragma once
// What the level editor can place: "editor/data.json", read when the editor is first opened. The file may
// come from anybody: a faulty entry is dropped, with a line in the log.

#include <string>
#include <string_view>
#include <vector>

#include "devtools/editor/dock.h"
#include "devtools/editor/grid.h"
#include "engine/sprite.h"

// A handle beside a placed object: one that stretches it, or a button that mirrors it, which needs no other field.
struct ComponentRecord {
  enum Type { resize, mirror } type = resize;
  dock::Dock dock = dock::bottom_right;  // where on the object the handle stands
  int snap = 32;                         // pixels by which it stretches at a time
  struct {
    bool x = false, y = false;
  } lock;                             // it does not stretch along that axis
  bool xclamp = true, yclamp = true;  // it stops at the sprite's own size, so that it cannot mirror the object
};

// `ID`, `object_index`, `sprite_index` and `mask_index` are named as in the file.
struct EditorObject : OnGrid {
  std::string ID;            // by which a level's file names the entry
  std::string name;          // shown to the player
  std::string object_index;  // the kind that a placed object stands for
  Sprite sprite_index, mask_index;  // its picture, and the shape by which the cursor takes hold of it
  std::vector<ComponentRecord> components;  // its handles; most objects have none
  bool keeps_scale_x = false, keeps_scale_y = false;  // a level's file stores the object's scale
};

struct EditorCategory {
  std::string name;
  double order = 0;
  std::vector<EditorObject> objects;
};

struct EditorData {
  std::vector<EditorCategory> categories;  // by their `order`
  std::vector<Sprite> backgrounds;

  const EditorCategory* category(std::string_view name) const;
  const EditorObject* find(std::string_view ID) const;
};

EditorData read_editor_data(std::string_view text);  // throws a std::runtime_error when it is no catalogue at all

inline EditorData editor_data;  // the game's own catalogue; empty until `get_editor_data` has read it
void get_editor_data();         // does nothing once it is read
