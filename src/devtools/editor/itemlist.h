#pragma once
// The lists in the editor's panels: of objects, rooms, layers and pictures, and the menus.

#include <functional>
#include <string>
#include <vector>

#include "devtools/editor/widgets.h"

inline constexpr int no_row = -1;

struct ListItem {
  std::string name;
  Sprite picture;
  int depth = 0;                   // of the layer in this row
  std::function<void()> on_click;  // of this row of a menu
};

// A list is hovered and clicked as one button, and finds out by itself which row is meant.
struct obj_itemlist : obj_button {
  KIND(obj_itemlist, obj_button)
  int ID = no_ID;  // one of `lists` (panels.h), by which `list_of` finds it
  std::vector<ListItem> items;
  bool dirty = true;           // `on_dirty` fills the list anew in the next frame
  bool requires_level = true;  // stays empty until a level is open
  int item_height = 32;        // pixels
  int selected_item = no_row;

  // What each panel may replace
  std::function<void()> on_dirty;
  std::function<void(double x, double y, const ListItem& item, bool lit)> on_item_draw;  // lit: hovered or selected
  std::function<void(int row)> on_item_click, on_item_double_click;

  // What the `on_dirty` of some panels goes by
  std::string value;     // objects: the category that fills the list
  int search_depth = 0;  // layers: the depth of the layer that is selected again; 0: none

  void create() override;
  void step() override;
  void draw_screen() override;
  int get_list_pos(double at_y) const;  // the row at this height of the screen, also where `has_item` knows none
  bool has_item(int row) const { return row >= 0 && row < std::ssize(items); }

 private:
  double scroll = 0;     // pixels, 0 or negative
  bool clicked = false;  // the row under the cursor is drawn as pressed, once
  draw::Picture rows;    // cuts the rows off at the list's edges
  void draw_rows();
};

void mark_lists_dirty();  // has all lists filled anew
