#include "devtools/editor/level.h"

#include <algorithm>
#include <set>

#include "devtools/editor/editor.h"
#include "devtools/editor/json.h"
#include "engine/draw.h"
#include "engine/room.h"
#include "frame/screen.h"
#include "frame/utilities.h"

DEFINE_KIND(obj_editorobject)

// ---- Things ------------------------------------------------------------------------------------

void obj_editorobject::object_apply_values(const EditorObject& entry) {
  sprite = entry.sprite_index;
  mask = entry.mask_index;
  snap_tile_val = entry.snap_tile_val;
  xoffset = entry.xoffset;
  yoffset = entry.yoffset;
}

void obj_editorobject::clamp_to_room(const EditorRoom& room) {
  // `+ 1`, because a box is given by its last pixels
  y += std::max(0.0, room.y - box().top);
  y -= std::max(0.0, box().bottom + 1 - room.bottom());
  x += std::max(0.0, room.x - box().left);
  x -= std::max(0.0, box().right + 1 - room.right());
  x = limits::clamp_place(x);
  y = limits::clamp_place(y);
}

static void draw_unknown(const obj_editorobject& object) {
  const Box box = object.box();
  draw::pen.colour = {90, 60, 110};
  draw::rectangle(box.left, box.top, box.width() + 1, box.height() + 1);
  draw::pen.colour = white;
  draw::text(box.left + 2, box.top + 2, outside::shown(object.object));
}

void obj_editorobject::draw() {
  if (sprite) draw_self();
  else draw_unknown(*this);
  if (!selected) return;
  const double line = editor_zoom();  // equally thick on the screen at every zoom
  const Box around = box();
  draw::pen.colour = white;
  draw::outline(around.left - line, around.top - line, around.width() + 1 + 2 * line, around.height() + 1 + 2 * line,
                line);
}

// ---- Layers ------------------------------------------------------------------------------------
//
// A layer that moves changes places with the next one. If it passes the objects, at depth 0, all others of its room
// follow it, so that no gap is left:
//
//   1, 2, 3   the second moves up: 2, 1, 3   the first moves up: -1, 1, 2

// Moves a layer by one, past 0: no layer lies at the depth of the objects.
static void shift(RoomLayer& layer, int by) {
  layer.depth += by;
  if (layer.depth == 0) layer.depth += by;
}

static void let_others_follow(const RoomLayer& layer, int by, std::vector<RoomLayer>& layers) {
  for (RoomLayer& other : layers)
    if (&other != &layer) shift(other, by);
}

// Moves the layer that lay at the new place of `layer` back to the old one.
static void change_places(const RoomLayer& layer, int by, std::vector<RoomLayer>& layers) {
  for (RoomLayer& other : layers)
    if (&other != &layer && other.depth == layer.depth) return shift(other, -by);
}

static void move(RoomLayer& layer, int by, std::vector<RoomLayer>& layers) {
  const bool was_behind = layer.depth > 0;
  shift(layer, by);
  const bool is_behind = layer.depth > 0;
  if (is_behind != was_behind) let_others_follow(layer, by, layers);
  else change_places(layer, by, layers);
}
void RoomLayer::move_up(std::vector<RoomLayer>& layers) { move(*this, -1, layers); }
void RoomLayer::move_down(std::vector<RoomLayer>& layers) { move(*this, 1, layers); }

void RoomLayer::draw(const EditorRoom& room) const {
  if (layer_type == tile || !sprite_index) return;  // there are no tiles yet
  // Draws only the part that the view shows, beginning with a whole picture, so that large rooms stay fast
  const double wide = std::max(sprite_index->width, 1), high = std::max(sprite_index->height, 1);
  constexpr double smallest = 8;  // pixels on the screen; smaller pictures would repeat too often
  if (std::min(wide, high) / editor_zoom() < smallest) return;
  const double left = room.x + std::max(0.0, std::floor((view.x - room.x) / wide) * wide);
  const double top = room.y + std::max(0.0, std::floor((view.y - room.y) / high) * high);
  const double width = std::min(room.right(), view.x + view.width) - left;
  const double height = std::min(room.bottom(), view.y + view.height) - top;
  if (width > 0 && height > 0) draw::sprite_tiled(sprite_index, image_index, left, top, width, height);
}

void add_layer(std::vector<RoomLayer>& layers, RoomLayer::Type type) {
  RoomLayer added{.layer_type = type};  // the first one lies right behind the objects
  if (!layers.empty()) {
    constexpr int nearest = -100;  // a new layer always lies behind this depth
    added.depth = std::max(nearest, std::ranges::max(layers, {}, &RoomLayer::depth).depth);
    shift(added, 1);
  }
  layers.push_back(added);
}

static bool have_good_depths(const std::vector<RoomLayer>& layers) {
  std::set<int> taken{0};
  for (const RoomLayer& layer : layers) {
    const bool is_free = taken.insert(layer.depth).second;
    if (!is_free || std::abs(layer.depth) > limits::deepest) return false;
  }
  return true;
}

void put_in_order(std::vector<RoomLayer>& layers) {
  if (have_good_depths(layers)) return;
  std::ranges::stable_sort(layers, {}, &RoomLayer::depth);
  const auto in_front = std::ranges::count_if(layers, [](auto& layer) { return layer.depth < 0; });
  int next = -static_cast<int>(in_front);
  for (RoomLayer& layer : layers) {  // -2, -1, 1, 2: the depth 0 stays free
    if (next == 0) ++next;
    layer.depth = next;
    ++next;
  }
}

// ---- Rooms and levels --------------------------------------------------------------------------

EditorRoom::EditorRoom(double x, double y, std::size_t number)
    : x(x), y(y), width(pixel(screensizer().actual_width)), height(pixel(screensizer().actual_height)),
      name(concat("Room ", number)) {}

EditorRoom& EditorLevel::add_room(double x, double y) {
  return *rooms.emplace_back(std::make_unique<EditorRoom>(x, y, rooms.size()));
}

std::unique_ptr<EditorLevel> new_empty_level() {
  auto level = std::make_unique<EditorLevel>();
  level->current_room = &level->add_room(0, 0);
  return level;
}

void remove_objects(const EditorRoom& room) {
  for (const auto& object : room.instances)
    if (object.exists()) remove(*object.get());
}
