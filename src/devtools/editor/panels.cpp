/*
 * Builds the widgets of the editor's toolbar, drawers and menus, and ties buttons and rows to
 * their actions. build_editor_panels() removes the old widgets and runs the builders, which make a
 * panel, put buttons or a list on it and give these their callbacks. From then on, toggle_panel()
 * opens and closes panels by number, and `on_dirty` refills the lists whose content changes. Many
 * callbacks hold a reference to a list, so that list must live as long as they can be called.
 */
#include "devtools/editor/panels.h"

#include "devtools/editor/editor.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "sprites.h"

constexpr double toolbar_width = 64;

// Depths: a smaller one lies in front. The debug console lies at -500, too, but its lines end above the menu.
constexpr double drawer_depth = -100, backdrop_depth = -400, toolbar_depth = -450, menu_depth = -500;

// ---- Parts -------------------------------------------------------------------------------------

static void stretch(Instance& widget, double width, double height) {
  // The sprite must be set before, since the scale is counted from its size: a picture 32 wide
  // gets scale 2 to become 64 wide.
  widget.scale_x = width / widget.sprite->width;
  widget.scale_y = height / widget.sprite->height;
}

static double panel_height() { return screensizer().actual_height - editor_foot; }

// The panel is as wide as its picture and reaches from the top of the screen to the editor's foot.
// Callers that need another size stretch it again.
static obj_panel& make_panel(int ID, Sprite look, double x, double depth) {
  auto& panel = make<obj_panel>(x, 0);
  panel.ID = ID;
  panel.sprite = look;
  panel.depth = depth;
  stretch(panel, look->width, panel_height());
  return panel;
}

obj_panel& make_drawer(int ID) { return make_panel(ID, spr_panel, toolbar_width, drawer_depth); }

// x and y count from the panel's corner. The depth is one less than the panel's, so that the
// button lies in front: on a drawer at -100 it is at -101.
template <class Button>
static Button& put_on(obj_panel& panel, Sprite look, double x, double y, double width, double height) {
  auto& button = make<Button>(x, y);
  button.sprite = look;
  button.depth = panel.depth - 1;
  button.parent = panel;
  stretch(button, width, height);
  return button;
}

obj_button& make_button(obj_panel& panel, double y, double size) {
  return put_on<obj_button>(panel, spr_button, 0, y, size, size);
}
obj_button& make_wide_button(obj_panel& panel, double y) {
  return put_on<obj_button>(panel, spr_button, 0, y, panel.sprite->width, small_button);
}

// The list fills the panel from x and y to the right and lower edges, so the panel must have its
// final size before.
obj_itemlist& make_list(obj_panel& panel, int ID, double x, double y) {
  auto& list = put_on<obj_itemlist>(panel, spr_itemlist, x, y, panel.width() - x, panel.height() - y);
  list.ID = ID;
  return list;
}

// Gives the first list with this number, and throws if none has been built. The lists of the menus
// share no_ID, so this cannot tell them apart.
obj_itemlist& list_of(lists::Name list) {
  for (auto& one : all<obj_itemlist>())
    if (one.ID == list) return one;
  throw std::logic_error("the editor has no such list");
}

// ---- The toolbar -------------------------------------------------------------------------------

static void build_toolbar() {
  auto& toolbar = make_panel(no_ID, spr_panel_toolbar, 0, toolbar_depth);
  toolbar.state = obj_panel::open;
  constexpr double size = toolbar_width;
  int icon = 0;  // the icons' picture has a frame for each button, in the same order
  // Each call takes the next frame, so the order of the calls below decides which icon a button
  // gets. A button put in between shifts all later icons.
  const auto add_button = [&](const char* name, double y, std::function<void()> act) {
    auto& button = make_button(toolbar, y, size);
    button.name = name;
    button.icon = spr_editor_toolbaricons;
    button.icon_index = icon;
    button.on_left_click = std::move(act);
    ++icon;
  };
  const auto toggles = [](int panel) { return [panel] { toggle_panel(panel); }; };
  add_button("Objects", 0, toggles(panels::objects));
  add_button("Tiles", size, [] {
    toggle_panel(panels::tiles);
    the_editor().warn("TILES ARE NOT THERE YET: THESE LAYERS SHOW NOTHING, AND ARE NOT SAVED");
  });
  add_button("Backgrounds", 2 * size, toggles(panels::backgrounds));
  add_button("Rooms", 3 * size, toggles(panels::rooms));
  add_button("Settings", 4 * size, toggles(panels::settings));
  add_button("Menu", panel_height() - size, toggles(panels::main_menu));  // at the foot
}

// ---- Objects -----------------------------------------------------------------------------------

static void fill_objects(obj_itemlist& list) {
  list.items.clear();
  list.selected_item = no_row;
  // The rows keep the order of the category's objects, because pick_object() uses the row as an
  // index into them. For an unknown category the list stays empty.
  if (const EditorCategory* category = editor_data.category(list.value))
    for (const EditorObject& entry : category->objects) list.items.push_back({entry.name, entry.sprite_index});
}

static void pick_object(obj_itemlist& list, int row) {
  if (!list.has_item(row)) return;
  auto& editor = the_editor();
  // This points into `editor_data` and is no copy, so the catalogue must stay in place while the
  // object is selected.
  editor.selected_object = &editor_data.category(list.value)->objects[row];
  editor.editor_state = editor_states::edit;
  list.selected_item = row;
  toggle_panel(panels::objects);  // closes it
}

static void build_objects() {
  auto& panel = make_drawer(panels::objects);
  auto& list = make_list(panel, lists::objects, small_button, 0);
  list.item_height = 48;
  if (!editor_data.categories.empty()) list.value = editor_data.categories.front().name;
  double y = 0;
  for (const EditorCategory& category : editor_data.categories) {
    auto& button = make_button(panel, y);
    button.name = category.name;
    // Without `dirty`, the list would go on showing the rows of the previous category.
    button.on_left_click = [&list, name = category.name] {
      list.value = name;
      list.dirty = true;
    };
    // front() needs at least one object, so an empty category gets no thumbnail.
    if (!category.objects.empty()) button.thumbnail = category.objects.front().sprite_index;
    y += small_button;
  }
  list.on_dirty = [&list] { fill_objects(list); };
  list.on_item_click = [&list](int row) { pick_object(list, row); };
  list.on_item_draw = [&list](double x, double y, const ListItem& item, bool /*lit*/) {
    constexpr double margin = 4, picture = 32, text = margin + picture + margin;
    // In a row 48 high, the picture of 32 begins 8 pixels down. The text begins 4 + 32 + 4 = 40
    // pixels in and may reach to 4 pixels before the right edge.
    draw_thumbnail(item.picture, x + margin, y + (list.item_height - picture) / 2, picture);
    write_in_row(x + text, y, list.item_height, item.name, list.width() - text - margin);
  };
}

// ---- Rooms -------------------------------------------------------------------------------------

static void build_rooms() {
  auto& panel = make_drawer(panels::rooms);
  auto& list = make_list(panel, lists::rooms, 0, small_button);
  auto& add = make_wide_button(panel, 0);
  add.icon = spr_editor_layericons;
  add.on_left_click = [&list] {
    if (!current_level) return;
    if (current_level->rooms.size() >= limits::rooms) return the_editor().warn("THIS LEVEL IS FULL");
    // The room is only added; the shown one stays until another row is clicked on.
    current_level->add_room(0, 0);
    list.dirty = true;
    the_editor().mark_unsaved();
  };
  // `current_level` is used without a check here. That relies on `requires_level` keeping its
  // default of true for this list.
  list.on_dirty = [&list] {
    list.items.clear();
    list.selected_item = no_row;
    for (const auto& room : current_level->rooms) {
      if (room.get() == get_current_room()) list.selected_item = static_cast<int>(list.items.size());
      list.items.push_back({room->name});
    }
  };
  list.on_item_click = [&list](int row) {
    if (!list.has_item(row)) return;
    // The rows follow the order of `rooms`, so the row is the index. All lists are marked, because
    // those of the layers depend on the current room, too.
    the_editor().change_room(*current_level->rooms[row]);
    mark_lists_dirty();
    toggle_panel(panels::rooms);  // closes it
  };
}

// ---- Menus -------------------------------------------------------------------------------------

// Builds a list whose rows act when they are clicked on. Rows without an action are not there yet.
static void build_menu(obj_panel& panel, std::vector<ListItem> items) {
  auto& list = make_list(panel, no_ID, 0, 0);
  // "New" must be within reach while no level is open. The rows are set once, so there is no
  // `on_dirty`.
  list.requires_level = false;
  list.items = std::move(items);
  list.on_item_click = [&list](int row) {
    if (list.has_item(row) && list.items[row].on_click) list.items[row].on_click();
  };
}

static void build_settings() {
  build_menu(make_drawer(panels::settings),
             {{.name = "Room Settings", .on_click = [] { toggle_panel(panels::room_settings); }},
              {.name = "Level Settings"},
              {.name = "Save Level", .on_click = [] { the_editor().save_level(); }}});
}

static void build_room_settings() {
  auto& panel = make_drawer(panels::room_settings);
  auto& test = make_wide_button(panel, 0);
  test.text = "Test Room";  // not there yet
  auto& resize = make_wide_button(panel, small_button);
  resize.text = "Resize Room";
  resize.on_left_click = [] {
    toggle_panel(panels::room_settings);  // closes it
    the_editor().editor_state = editor_states::resize_room;
    the_editor().select_nothing();
  };
}

// The menu and the backdrop are two panels with the same number, which open and close together.
static void build_main_menu() {
  auto& backdrop = make_panel(panels::main_menu, spr_editor_mainmenu_bg, 0, backdrop_depth);
  stretch(backdrop, screensizer().actual_width, panel_height());
  backdrop.dock = dock::top;
  // Centres the menu: on a screen 640 wide, a panel of 200 begins at 220.
  const double x = (screensizer().actual_width - spr_panel->width) / 2;
  auto& panel = make_panel(panels::main_menu, spr_panel, x, menu_depth);
  panel.start_y = panel_height() / 2;  // in the lower half, below the debug console
  // This must come before build_menu(), whose list takes its size from the panel. Beginning at
  // half the height and being half as high, the menu ends at the editor's foot.
  stretch(panel, panel.sprite->width, panel_height() / 2);
  build_menu(panel, {{.name = "New", .on_click = [] { the_editor().new_level(); }},
                     {.name = "Edit"},
                     {.name = "Play"},
                     {.name = "Delete"}});
}

void build_editor_panels() {
  // Otherwise a second call would leave doubles, and list_of() could find an old list.
  for (auto& widget : all<obj_uiparent>()) remove(widget);
  build_toolbar();
  build_objects();
  build_tiles();
  build_backgrounds();
  build_rooms();
  build_settings();
  build_room_settings();
  build_background_picker();
  build_main_menu();
  // Toggling opens the menu here, as only the toolbar has been set open by its builder.
  if (!current_level) toggle_panel(panels::main_menu);
  for (auto& panel : all<obj_panel>()) panel.slide(1);
}
