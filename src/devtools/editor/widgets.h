#pragma once
// The parts of which the editor's panels are built (panels.h). All are drawn in the screen layer.

#include <functional>
#include <string>
#include <vector>

#include "devtools/editor/catalogue.h"
#include "engine/draw.h"
#include "engine/world.h"

// Each widget lies in a layer, of which one is shown. No widget lies in the empty one: showing it hides them all.
inline constexpr int panel_layer = 0, empty_layer = 1;

inline constexpr int no_ID = -1;   // of a panel or list without a number
inline constexpr int no_row = -1;  // of a list

struct obj_uiparent : Instance {
  KIND(obj_uiparent, Instance)
  obj_uiparent() { frame_speed = 0; }
  int menu_layer = panel_layer;
  bool active = false;  // else hidden, and out of the pointer's reach
  void begin_step() override { visible = active; }
  void draw() override {}
  void draw_screen() override;

  // Its size on the screen in pixels
  int width() const { return box().width() + 1; }
  int height() const { return box().height() + 1; }
};

struct obj_panel : obj_uiparent {
  KIND(obj_panel, obj_uiparent)
  enum State { open, closed } state = closed;
  dock::Dock dock = dock::left;  // the edge of the screen behind which it hides when it is closed
  int ID = no_ID;                // `toggle_panel` leaves a panel without one as it is
  void step() override;
};

struct obj_button : obj_uiparent {
  KIND(obj_button, obj_uiparent)
  Ref<obj_panel> parent;  // the panel that carries the button; `start_x` and `start_y` are places on it
  std::string name;       // the tooltip
  std::string text;       // the label on the button
  Sprite icon;
  int icon_index = 0;  // the icon's frame
  Sprite thumbnail;    // shrunk to fit the button
  bool hovered = false;
  std::function<void()> on_left_click, on_right_click;
  void step() override;
  void end_step() override;
  void draw_screen() override;
};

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

  // What it lists. `on_dirty` fills it, in the next frame after `dirty` was set.
  std::vector<ListItem> items;
  bool dirty = true;
  std::function<void()> on_dirty;
  bool requires_level = true;  // stays empty until a level is open
  std::string value;           // of a list of objects: the name of the category that it shows
  int search_depth = 0;        // of a list of layers: the depth of the layer to select after filling; 0: none

  // Its rows on the screen
  int item_height = 32;
  double scroll = 0;  // pixels, 0 or negative
  std::function<void(double x, double y, const ListItem& item, bool lit)> on_item_draw;  // lit: hovered or selected

  // Choosing a row
  int selected_item = no_row;
  bool clicked = false;  // the row under the cursor is drawn as pressed, once
  std::function<void(int row)> on_item_click, on_item_double_click;

  void create() override;
  void step() override;
  void draw_screen() override;
  int get_list_pos(double at_y) const;  // the row at this height of the screen, also where `has_item` knows none
  bool has_item(int row) const { return row >= 0 && row < std::ssize(items); }

 private:
  draw::Picture rows_;
  void click_row(int row);
  void draw_rows(double width, double height);
};

void toggle_menu_layer(int layer);  // shows this layer, and hides all others
void toggle_panel(int ID);          // opens it and closes the others; closes all if it is open
bool editor_is_cursor_on_ui(double x, double y);
void mark_lists_dirty();

// Writes a text at half the height of a row, cut to `width`.
void write_in_row(double x, double top, double height, std::string text, double width);
void draw_thumbnail(Sprite sprite, double x, double y, double size);  // shrinks it to fit a square (thumbnail.cpp)
std::string cut_to(std::string text, double width);  // the part of a text that fits into a width, in the pen's font
