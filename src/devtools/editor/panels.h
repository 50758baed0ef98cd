#pragma once
// The editor's panels. The toolbar is always there, and one other may be open.
//
//   auto& panel = make_drawer(panels::rooms);
//   auto& button = make_button(panel, 0);
//   button.name = "Tiles";
//   button.on_left_click = [] { toggle_panel(panels::tiles); };

#include "devtools/editor/itemlist.h"

// The panels that `toggle_panel` opens. The toolbar has no number.
namespace panels {
enum { main_menu, objects, backgrounds, tiles, settings, rooms, room_settings, background_picker };
}
// The lists inside the panels. Their numbers are their own, not those of the panels.
namespace lists {
enum Name { backgrounds, tiles, objects, rooms, background_picker };
}

void build_editor_panels();  // all of them, for the size that the screen has

// ---- For those who build them ------------------------------------------------------------------

inline constexpr double small_button = 32;

obj_panel& make_drawer(int ID);  // a panel that slides out from behind the toolbar
obj_button& make_button(obj_panel& panel, double y, double size = small_button);  // a square at the panel's left edge
obj_button& make_wide_button(obj_panel& panel, double y);
obj_itemlist& make_list(obj_panel& panel, int ID, double x, double y);  // fills the panel to the right and below
obj_itemlist& list_of(lists::Name list);

// The panels of layer_panels.cpp
void build_tiles();
void build_backgrounds();
void build_background_picker();
