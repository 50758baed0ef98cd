// The editor's ten panels, and what their buttons and lists do. The toolbar is always there, and one other may be open.

#include <algorithm>

#include "devtools/editor/editor.h"
#include "devtools/editor/widgets.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "sprites.h"

namespace lists {
enum { backgrounds, tiles, objects, rooms, background_picker = 8 };
}

constexpr double toolbar_width = 64, button_size = 64, small_button = 32;

// ---- Parts -------------------------------------------------------------------------------------

static void stretch(Instance& widget, double width, double height) {
  widget.scale_x = width / widget.sprite->width;
  widget.scale_y = height / widget.sprite->height;
}

static double panel_height() { return screensizer().actual_height - editor_foot; }

static obj_panel& make_panel(int ID, Sprite look, double x, double depth) {
  auto& panel = make<obj_panel>(x, 0);
  panel.ID = ID;
  panel.sprite = look;
  panel.depth = depth;
  stretch(panel, look->width, panel_height());
  return panel;
}

// A panel that slides out from behind the toolbar.
static obj_panel& make_drawer(int ID) {
  auto& panel = make_panel(ID, spr_panel, toolbar_width, -100);
  panel.x = -panel.sprite->width;
  return panel;
}

template <class Button>
static Button& put_on(obj_panel& panel, Sprite look, double x, double y, double width, double height) {
  auto& button = make<Button>(x, y);
  button.sprite = look;
  button.depth = panel.depth - 1;
  button.parent = panel;
  stretch(button, width, height);
  return button;
}

static obj_button& make_button(obj_panel& panel, double y, double width, double height) {
  return put_on<obj_button>(panel, spr_button, 0, y, width, height);
}

static obj_itemlist& make_list(obj_panel& panel, int ID, double x, double y) {
  const Box around = panel.box();
  auto& list = put_on<obj_itemlist>(panel, spr_itemlist, x, y, around.width() + 1 - x, around.height() + 1 - y);
  list.ID = ID;
  return list;
}

static obj_itemlist& list_of(int ID) {
  for (auto& list : all<obj_itemlist>())
    if (list.ID == ID) return list;
  throw std::logic_error("the editor has no such list");
}

// ---- The toolbar -------------------------------------------------------------------------------

static void build_toolbar() {
  static constexpr struct {
    const char* name;
    int panel;
  } rows[] = {{"Objects", panels::objects}, {"Tiles", panels::tiles},       {"Backgrounds", panels::backgrounds},
              {"Rooms", panels::rooms},     {"Settings", panels::settings}, {"Menu", panels::main_menu}};
  auto& toolbar = make_panel(no_ID, spr_panel_toolbar, 0, -450);
  toolbar.state = obj_panel::open;
  for (int i = 0; i < std::ssize(rows); ++i) {
    const bool last = i + 1 == std::ssize(rows);
    auto& button =
        make_button(toolbar, last ? panel_height() - button_size : button_size * i, button_size, button_size);
    button.name = rows[i].name;
    button.icon = spr_editor_toolbaricons;
    button.icon_index = i;
    button.on_left_click = [panel = rows[i].panel] {
      toggle_panel(panel);
      if (panel == panels::tiles)
        the_editor().say("TILES ARE NOT THERE YET: THESE LAYERS SHOW NOTHING, AND ARE NOT SAVED", true);
    };
  }
}

// ---- Objects -----------------------------------------------------------------------------------

static void fill_objects(obj_itemlist& list) {
  list.items.clear();
  list.selected_item = no_row;
  if (const EditorCategory* category = editor_data.category(list.value))
    for (const EditorObject& entry : category->objects) list.items.push_back({entry.name, entry.sprite_index});
}

static void pick_object(obj_itemlist& list, int row) {
  if (!list.has_item(row)) return;
  auto& editor = the_editor();
  editor.selected_object = &editor_data.category(list.value)->objects[row];
  editor.editor_state = editor_states::edit;
  list.selected_item = row;
  toggle_panel(panels::objects);
}

static void draw_object(const obj_itemlist& list, double x, double y, const ListItem& item) {
  draw_thumbnail(item.picture, x + 4, y + 8, 32);
  write_in_row(x + 40, y, list.item_height, item.name, list.box().width() + 1 - 44);
}

static void build_objects() {
  auto& panel = make_drawer(panels::objects);
  auto& list = make_list(panel, lists::objects, small_button, 0);
  list.item_height = 48;
  if (!editor_data.objects.empty()) list.value = editor_data.objects.front().name;
  double y = 0;
  for (const EditorCategory& category : editor_data.objects) {
    auto& button = make_button(panel, y, small_button, small_button);
    button.name = category.name;
    button.on_left_click = [&list, name = category.name] {
      list.value = name;
      list.dirty = true;
    };
    if (!category.objects.empty()) button.thumbnail = category.objects.front().sprite_index;
    y += small_button;
  }
  list.on_dirty = [&list] { fill_objects(list); };
  list.on_item_click = [&list](int row) { pick_object(list, row); };
  list.on_item_draw = [&list](double x, double y, const ListItem& item, int) { draw_object(list, x, y, item); };
}

// ---- Layers ------------------------------------------------------------------------------------

static std::vector<RoomLayer>& layers_of(EditorRoom& room, int list) {
  return list == lists::tiles ? room.tiles : room.backgrounds;
}

static RoomLayer* selected_layer(obj_itemlist& list) {
  EditorRoom* room = get_current_room();
  if (!room || !list.has_item(list.selected_item)) return nullptr;
  auto& layers = layers_of(*room, list.ID);
  const auto found = std::ranges::find(layers, list.items[list.selected_item].depth, &RoomLayer::depth);
  return found == layers.end() ? nullptr : &*found;
}

static void layers_changed(obj_itemlist& list) {
  list.dirty = true;
  current_level->changed = true;
}

static void room_layer_add(int ID) {
  EditorRoom* room = get_current_room();
  if (!room) return;
  auto& layers = layers_of(*room, ID);
  if (layers.size() >= limits::layers) return the_editor().say("THIS ROOM HAS ALL THE LAYERS THAT IT CAN HAVE", true);
  add_layer(layers, ID == lists::tiles ? RoomLayer::tile : RoomLayer::background);
  layers_changed(list_of(ID));
}

static void room_layer_delete(int ID) {
  auto& list = list_of(ID);
  const RoomLayer* layer = selected_layer(list);
  if (!layer) return;
  auto& layers = layers_of(*get_current_room(), ID);
  layers.erase(layers.begin() + (layer - layers.data()));
  layers_changed(list);
}

static void move_layer(int ID, void (RoomLayer::*move)(std::vector<RoomLayer>&)) {
  auto& list = list_of(ID);
  RoomLayer* layer = selected_layer(list);
  if (!layer) return;
  (layer->*move)(layers_of(*get_current_room(), ID));
  list.search_depth = layer->depth;  // it stays selected
  layers_changed(list);
}
static void room_layer_move_up(int ID) { move_layer(ID, &RoomLayer::move_up); }
static void room_layer_move_down(int ID) { move_layer(ID, &RoomLayer::move_down); }

static std::string name_of(const RoomLayer& layer) {
  const bool is_in_front = layer.depth < 0;
  std::string name = is_in_front ? "Foreground " : "Background ";
  if (layer.layer_type == RoomLayer::tile) name = is_in_front ? "Tile FG " : "Tile ";
  return concat(name, std::abs(layer.depth));
}

// Fills the list with the layers, the nearest first.
static void room_layer_item_dirty(obj_itemlist& list, std::vector<RoomLayer> layers) {
  std::ranges::sort(layers, {}, &RoomLayer::depth);
  list.items.clear();
  list.selected_item = no_row;
  for (const RoomLayer& layer : layers) {
    if (layer.depth == list.search_depth) list.selected_item = static_cast<int>(list.items.size());
    list.items.push_back({name_of(layer), layer.sprite_index, layer.depth});
  }
}

static obj_itemlist& build_layers(int panel_ID, int list_ID) {
  static constexpr struct {
    const char* name;
    void (*act)(int list);
  } rows[] = {{"Add", room_layer_add}, {"Remove", room_layer_delete},
              {"Move Up", room_layer_move_up}, {"Move Down", room_layer_move_down}};
  auto& panel = make_drawer(panel_ID);
  for (int i = 0; i < std::ssize(rows); ++i) {
    auto& button = make_button(panel, small_button * i, small_button, small_button);
    button.name = rows[i].name;
    button.icon = spr_editor_layericons;
    button.icon_index = i;
    button.on_left_click = [act = rows[i].act, list_ID] { act(list_ID); };
  }
  auto& list = make_list(panel, list_ID, small_button, 0);
  list.on_dirty = [&list] { room_layer_item_dirty(list, layers_of(*get_current_room(), list.ID)); };
  return list;
}

static void build_backgrounds() {
  auto& list = build_layers(panels::backgrounds, lists::backgrounds);
  list.on_item_double_click = [&list](int row) {
    list_of(lists::background_picker).search_depth = list.items[row].depth;
    toggle_panel(panels::background_picker);
  };
}

// Draws a horizontal band of a background, scaled to the row's width.
static void draw_band(Sprite sprite, double x, double y, double width, double height, double alpha) {
  draw::sprite_stretched(spr_emptybg, 0, x, y, width, height);
  const double scale = width / std::max(sprite->width, 1);
  draw::sprite_part(sprite, 0, 0, sprite->height / 4.0, sprite->width, height / scale, x, y,
                    {.scale_x = scale, .scale_y = scale, .alpha = alpha});
}

static void build_background_picker() {
  auto& panel = make_drawer(panels::background_picker);
  auto& list = make_list(panel, lists::background_picker, 0, 0);
  list.on_dirty = [&list] {
    list.items.clear();
    for (const Sprite sprite : editor_data.backgrounds) list.items.push_back({"", sprite});
  };
  list.on_item_click = [&list](int row) {
    EditorRoom* room = get_current_room();
    if (!room || !list.has_item(row)) return;
    const auto layer = std::ranges::find(room->backgrounds, list.search_depth, &RoomLayer::depth);
    if (layer == room->backgrounds.end()) return;
    layer->sprite_index = list.items[row].picture;
    current_level->changed = true;
  };
  list.on_item_draw = [&list](double x, double y, const ListItem& item, int frame) {
    draw_band(item.picture, x, y, list.box().width() + 1, list.item_height, frame ? 0.5 : 1);
  };
}

// ---- Rooms -------------------------------------------------------------------------------------

static void build_rooms() {
  auto& panel = make_drawer(panels::rooms);
  auto& list = make_list(panel, lists::rooms, 0, small_button);
  auto& add = make_button(panel, 0, panel.sprite->width, small_button);
  add.icon = spr_editor_layericons;
  add.on_left_click = [&list] {
    if (!current_level) return;
    if (current_level->rooms.size() >= limits::rooms) return the_editor().say("THIS LEVEL IS FULL", true);
    current_level->add_room(0, 0);
    current_level->changed = list.dirty = true;
  };
  list.on_dirty = [&list] {
    list.items.clear();
    for (const auto& room : current_level->rooms) {
      if (room.get() == get_current_room()) list.selected_item = static_cast<int>(list.items.size());
      list.items.push_back({room->name});
    }
  };
  list.on_item_click = [&list](int row) {
    if (!list.has_item(row)) return;
    the_editor().change_room(*current_level->rooms[row]);
    mark_lists_dirty();
    toggle_panel(panels::rooms);
  };
}

// ---- Menus -------------------------------------------------------------------------------------

// Builds a list whose rows act when they are clicked on. Rows without an action are not there yet.
static void build_menu(obj_panel& panel, std::vector<ListItem> items) {
  auto& list = make_list(panel, no_ID, 0, 0);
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
  auto& test = make_button(panel, 0, panel.sprite->width, small_button);
  test.text = "Test Room";  // not there yet
  auto& resize = make_button(panel, small_button, panel.sprite->width, small_button);
  resize.text = "Resize Room";
  resize.on_left_click = [] {
    toggle_panel(panels::room_settings);
    the_editor().editor_state = editor_states::resize_room;
    the_editor().select_nothing();
  };
}

static void build_main_menu() {
  auto& backdrop = make_panel(panels::main_menu, spr_editor_mainmenu_bg, 0, -400);
  stretch(backdrop, screensizer().actual_width, panel_height());
  backdrop.dock = dock::top;
  // The debug console is drawn at the same depth: the menu begins below its lines.
  auto& panel = make_panel(panels::main_menu, spr_panel, (screensizer().actual_width - spr_panel->width) / 2, -500);
  panel.start_y = panel.y = panel_height() / 2;
  stretch(panel, panel.sprite->width, panel_height() / 2);
  build_menu(panel, {{.name = "New", .on_click = [] { the_editor().new_level(); }},
                     {.name = "Edit"},
                     {.name = "Play"},
                     {.name = "Delete"}});
}

void build_editor_panels() {
  for (auto& widget : all<obj_uiparent>()) remove(widget);
  build_toolbar();
  build_objects();
  build_layers(panels::tiles, lists::tiles);
  build_backgrounds();
  build_rooms();
  build_settings();
  build_room_settings();
  build_background_picker();
  build_main_menu();
  if (!current_level) toggle_panel(panels::main_menu);
}
