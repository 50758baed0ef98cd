// The panels for the layers of the edited room: its backgrounds, the picker that chooses their pictures, and its tiles.

#include <algorithm>

#include "devtools/editor/editor.h"
#include "devtools/editor/panels.h"
#include "frame/utilities.h"
#include "sprites.h"

// ---- Changes -----------------------------------------------------------------------------------

// The layers of the edited room that this list shows
static std::vector<RoomLayer>& layers_in(const obj_itemlist& list) {
  EditorRoom& room = *get_current_room();
  return list.ID == lists::tiles ? room.tiles : room.backgrounds;
}

// Finds the layer of the selected row by its depth, which no other layer of the list has.
static RoomLayer* selected_layer(const obj_itemlist& list) {
  if (!get_current_room() || !list.has_item(list.selected_item)) return nullptr;
  auto& layers = layers_in(list);
  const auto found = std::ranges::find(layers, list.items[list.selected_item].depth, &RoomLayer::depth);
  return found == layers.end() ? nullptr : &*found;
}

static void layers_changed(obj_itemlist& list) {
  list.dirty = true;
  the_editor().mark_unsaved();
}

static void room_layer_add(obj_itemlist& list) {
  if (!get_current_room()) return;
  auto& layers = layers_in(list);
  if (layers.size() >= limits::layers) return the_editor().warn("THIS ROOM HAS ALL THE LAYERS THAT IT CAN HAVE");
  add_layer(layers, list.ID == lists::tiles ? RoomLayer::tile : RoomLayer::background);
  layers_changed(list);
}

static void room_layer_delete(obj_itemlist& list) {
  const RoomLayer* layer = selected_layer(list);
  if (!layer) return;
  auto& layers = layers_in(list);
  layers.erase(layers.begin() + (layer - layers.data()));
  layers_changed(list);
}

static void move_layer(obj_itemlist& list, void (RoomLayer::*move)(std::vector<RoomLayer>&)) {
  RoomLayer* layer = selected_layer(list);
  if (!layer) return;
  (layer->*move)(layers_in(list));
  list.search_depth = layer->depth;  // so that the layer stays selected
  layers_changed(list);
}
static void room_layer_move_up(obj_itemlist& list) { move_layer(list, &RoomLayer::move_up); }
static void room_layer_move_down(obj_itemlist& list) { move_layer(list, &RoomLayer::move_down); }

static std::string name_of(const RoomLayer& layer) {
  const bool is_in_front = layer.depth < 0;
  std::string name = is_in_front ? "Foreground " : "Background ";
  if (layer.layer_type == RoomLayer::tile) name = is_in_front ? "Tile FG " : "Tile ";
  return concat(name, std::abs(layer.depth));
}

// ---- The lists of layers -----------------------------------------------------------------------

// Fills a list with these layers, the nearest first, and selects the one that is searched for.
static void room_layer_item_dirty(obj_itemlist& list, std::vector<RoomLayer> layers) {
  std::ranges::sort(layers, {}, &RoomLayer::depth);
  list.items.clear();
  list.selected_item = no_row;
  for (const RoomLayer& layer : layers) {
    if (layer.depth == list.search_depth) list.selected_item = static_cast<int>(list.items.size());
    list.items.push_back({.name = name_of(layer), .depth = layer.depth});
  }
}

static obj_itemlist& build_layers(int panel_ID, int list_ID) {
  static constexpr struct {
    const char* name;
    void (*act)(obj_itemlist& list);
  } actions[] = {{"Add", room_layer_add}, {"Remove", room_layer_delete},
                 {"Move Up", room_layer_move_up}, {"Move Down", room_layer_move_down}};
  auto& panel = make_drawer(panel_ID);
  auto& list = make_list(panel, list_ID, small_button, 0);  // older than the buttons, so that their tooltips cover it
  list.on_dirty = [&list] { room_layer_item_dirty(list, layers_in(list)); };
  for (int i = 0; i < std::ssize(actions); ++i) {
    auto& button = make_button(panel, small_button * i);
    button.name = actions[i].name;
    button.icon = spr_editor_layericons;
    button.icon_index = i;
    button.on_left_click = [act = actions[i].act, &list] { act(list); };
  }
  return list;
}

void build_tiles() { build_layers(panels::tiles, lists::tiles); }

void build_backgrounds() {
  auto& list = build_layers(panels::backgrounds, lists::backgrounds);
  list.on_item_double_click = [&list](int row) {
    list.search_depth = list.items[row].depth;  // the layer stays selected: the picker changes its picture
    toggle_panel(panels::background_picker);
  };
}

// ---- The picker of backgrounds -----------------------------------------------------------------

// Draws the strip of a background that a row of the picker shows, scaled to the row's width.
static void draw_strip(Sprite sprite, double x, double y, double width, double height, double alpha) {
  draw::sprite_stretched(spr_emptybg, 0, x, y, width, height);
  const double scale = width / std::max(sprite->width, 1);
  const double top = sprite->height / 4.0;  // the strip begins a quarter down the picture
  draw::sprite_part(sprite, 0, 0, top, sprite->width, height / scale, x, y,
                    {.scale_x = scale, .scale_y = scale, .alpha = alpha});
}

void build_background_picker() {
  auto& panel = make_drawer(panels::background_picker);
  auto& list = make_list(panel, lists::background_picker, 0, 0);
  list.on_dirty = [&list] {
    list.items.clear();
    for (const Sprite sprite : editor_data.backgrounds) list.items.push_back({"", sprite});
  };
  list.on_item_click = [&list](int row) {
    RoomLayer* layer = selected_layer(list_of(lists::backgrounds));
    if (!layer || !list.has_item(row)) return;
    layer->sprite_index = list.items[row].picture;
    the_editor().mark_unsaved();
  };
  list.on_item_draw = [&list](double x, double y, const ListItem& item, bool lit) {
    draw_strip(item.picture, x, y, list.width(), list.item_height, lit ? 0.5 : 1);
  };
}
