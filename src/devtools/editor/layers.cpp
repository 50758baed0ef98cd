#include "devtools/editor/layers.h"

#include <algorithm>
#include <set>

#include "devtools/editor/editor.h"
#include "engine/draw.h"

// The depth one further on, or one nearer for -1. It is never 0, where the objects lie.
static int next_depth(int depth, int by) { return depth + by == 0 ? by : depth + by; }

// Moves a layer by one. It changes places with the next one. If it passes the objects, all others follow it, so that no
// gap is left:
//
//   1, 2, 3   the second moves up: 2, 1, 3   the first moves up: -1, 1, 2
static void move_among(std::vector<RoomLayer>& layers, RoomLayer& layer, int by) {
  const int old_depth = std::exchange(layer.depth, next_depth(layer.depth, by));
  const bool has_passed_objects = (layer.depth > 0) != (old_depth > 0);
  for (RoomLayer& other : layers) {
    if (&other == &layer) continue;
    if (has_passed_objects) other.depth = next_depth(other.depth, by);
    else if (other.depth == layer.depth) other.depth = old_depth;
  }
}
void RoomLayer::move_up(std::vector<RoomLayer>& layers) { move_among(layers, *this, -1); }
void RoomLayer::move_down(std::vector<RoomLayer>& layers) { move_among(layers, *this, 1); }

// Draws only the part that the view shows, beginning with a whole picture, so that large rooms stay fast.
void RoomLayer::draw(const EditorRoom& room) const {
  if (layer_type == tile || !sprite_index) return;
  const double wide = std::max(sprite_index->width, 1), high = std::max(sprite_index->height, 1);
  constexpr double smallest = 8;  // pixels on the screen; smaller pictures would repeat too often
  if (std::min(wide, high) / editor_zoom() < smallest) return;
  const double left = room.x + std::max(0.0, snap_tile(view.x - room.x, wide));
  const double top = room.y + std::max(0.0, snap_tile(view.y - room.y, high));
  const double width = std::min(room.right(), view.x + view.width) - left;
  const double height = std::min(room.bottom(), view.y + view.height) - top;
  if (width > 0 && height > 0) draw::sprite_tiled(sprite_index, image_index, left, top, width, height);
}

void add_layer(std::vector<RoomLayer>& layers, RoomLayer::Type type) {
  RoomLayer added{.layer_type = type};  // the first one lies right behind the objects
  if (!layers.empty()) {
    constexpr int nearest = -100;  // a new layer always lies behind this depth
    added.depth = next_depth(std::max(nearest, std::ranges::max(layers, {}, &RoomLayer::depth).depth), 1);
  }
  layers.push_back(added);
}

static bool have_good_depths(const std::vector<RoomLayer>& layers) {
  constexpr int deepest = 1000;
  std::set<int> taken{0};
  for (const RoomLayer& layer : layers) {
    const bool is_free = taken.insert(layer.depth).second;
    if (!is_free || std::abs(layer.depth) > deepest) return false;
  }
  return true;
}

void put_in_order(std::vector<RoomLayer>& layers) {
  if (have_good_depths(layers)) return;
  std::ranges::stable_sort(layers, {}, &RoomLayer::depth);
  const auto in_front = std::ranges::count_if(layers, [](const RoomLayer& layer) { return layer.depth < 0; });
  int depth = -static_cast<int>(in_front) - 1;
  for (RoomLayer& layer : layers) {  // -2, -1, 1, 2
    depth = next_depth(depth, 1);
    layer.depth = depth;
  }
}
