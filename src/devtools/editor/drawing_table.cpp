#include "devtools/editor/drawing_table.h"

#include <algorithm>

#include "engine/draw.h"

DEFINE_KIND(obj_editorforeground)

static void draw_layers(const EditorRoom& room, bool in_front) {
  std::vector<const RoomLayer*> layers;
  for (const RoomLayer& layer : room.backgrounds)
    if ((layer.depth < 0) == in_front) layers.push_back(&layer);
  std::ranges::sort(layers, std::greater(), &RoomLayer::depth);
  for (const RoomLayer* layer : layers) layer->draw(room);
}

static void draw_grid(const EditorRoom& room, double zoom) {
  constexpr double gap = 32;       // between two lines, in the room
  constexpr double least_gap = 8;  // on the screen, in pixels
  if (gap / zoom < least_gap) return;
  const double left = std::max(room.x, view.x), right = std::min(room.right(), view.x + view.width);
  const double top = std::max(room.y, view.y), bottom = std::min(room.bottom(), view.y + view.height);
  if (left >= right || top >= bottom) return;  // the room is out of sight
  draw::pen.colour = {62, 82, 128};
  draw::pen.alpha = 0.4;
  const auto first_line = [](double edge) { return std::ceil(edge / gap) * gap; };
  for (double x = first_line(left); x <= right; x += gap) draw::rectangle(x, top, zoom, bottom - top);
  for (double y = first_line(top); y <= bottom; y += gap) draw::rectangle(left, y, right - left, zoom);
  draw::pen = {};
}

// The room lies on a dark table like a sheet of squared paper.
void draw_table(const EditorRoom* room, double zoom) {
  constexpr Colour table{26, 38, 70}, sheet{48, 66, 108}, edge{190, 210, 245};
  draw::cover_view(table);
  if (!room) return;
  draw::pen.colour = sheet;
  draw::rectangle(room->x, room->y, room->width, room->height);
  draw::pen = {};
  draw_layers(*room, /*in_front=*/false);
  draw_grid(*room, zoom);
  draw::pen.colour = edge;
  const double rim = 2 * zoom;  // equally thick on the screen at every zoom
  draw::outline(room->x - rim, room->y - rim, room->width + 2 * rim, room->height + 2 * rim, rim);
}

void obj_editorforeground::draw() {
  if (const EditorRoom* room = get_current_room()) draw_layers(*room, /*in_front=*/true);
}
