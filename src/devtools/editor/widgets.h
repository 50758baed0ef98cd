#pragma once
// Panels and buttons of the editor, from which panels.h builds what the player sees. All are drawn in the screen layer.

#include <functional>
#include <string>

#include "devtools/editor/dock.h"
#include "engine/draw.h"
#include "engine/world.h"

// `toggle_menu_layer` shows one layer of widgets. So far all widgets lie in the first: the other one hides them all.
enum MenuLayer { panel_layer, empty_layer };

inline constexpr int no_ID = -1;  // of a panel or list without a number

struct obj_uiparent : Instance {
  KIND(obj_uiparent, Instance)
  obj_uiparent() { frame_speed = 0; }
  MenuLayer menu_layer = panel_layer;
  bool active = false;  // else hidden, and out of the pointer's reach
  void begin_step() override { visible = active; }
  void draw() override {}
  void draw_screen() override;

  // The size on the screen in pixels
  int width() const { return box().columns(); }
  int height() const { return box().rows(); }
};

struct obj_panel : obj_uiparent {
  KIND(obj_panel, obj_uiparent)
  enum State { open, closed } state = closed;
  dock::Dock dock = dock::left;  // the edge of the screen behind which it hides when it is closed
  int ID = no_ID;                // `toggle_panel` leaves a panel without one as it is
  void step() override;
  void slide(double share);  // goes this share of the way to where it opens or hides
};

// Frames of the pictures of buttons, and of rows in lists
enum WidgetLook { look_calm, look_hovered, look_pressed };

struct obj_button : obj_uiparent {
  KIND(obj_button, obj_uiparent)
  Ref<obj_panel> parent;  // the panel that carries the button; `start_x` and `start_y` are places on it
  std::string name;       // the tooltip
  std::string text;       // the label on the button
  Sprite icon;
  int icon_index = 0;  // the icon's frame
  Sprite thumbnail;    // shrunk to fit the button
  bool hovered = false;
  std::function<void()> on_left_click, on_right_click;  // until they are set, a click only leaves a line in the log
  obj_button();
  void step() override;
  void end_step() override;
  void draw_screen() override;
};

void toggle_menu_layer(MenuLayer layer);  // shows this layer, and hides all others
void toggle_panel(int ID);  // opens one of `panels` (panels.h) and closes the others; closes all if it is open
bool editor_is_cursor_on_ui(double x, double y);  // a place on the screen

// Writes a text at half the height of a row, cut to `width`.
void write_in_row(double x, double top, double height, std::string text, double width);
void draw_thumbnail(Sprite sprite, double x, double y, double size);  // shrinks it to fit a square (thumbnail.cpp)
std::string cut_to(std::string text, double width);  // the part of a text that fits into a width, in the pen's font
