/*
 * Paints the room in two passes, so that placed things can appear between its layers. `draw_table`
 * fills the view, then lays down the sheet, the layers behind, the grid and the edge. The
 * foreground instance later adds the layers of negative depth.
 */
#include "devtools/editor/table.h"

#include <algorithm>

#include "engine/draw.h"

DEFINE_KIND(obj_editorforeground)

// The editor shows a dark table. The room lies on it like a sheet of squared paper.
static constexpr Colour table{26, 38, 70}, sheet{48, 66, 108}, grid_line{62, 82, 128}, edge{190, 210, 245};

static void draw_layers(const EditorRoom& room, bool in_front) {
  std::vector<const RoomLayer*> layers;
  // Depth 0 counts as behind, so each layer belongs to exactly one pass.
  for (const RoomLayer& layer : room.backgrounds)
    if ((layer.depth < 0) == in_front) layers.push_back(&layer);
  // Greatest depth first: a layer of depth 5 covers one of depth 10.
  std::ranges::sort(layers, std::greater(), &RoomLayer::depth);
  for (const RoomLayer* layer : layers) layer->draw(room);
}

static void draw_grid(const EditorRoom& room, double zoom) {
  constexpr double gap = 32;       // between two lines, in the room
  constexpr double least_gap = 8;  // on the screen, in pixels
  // `zoom` is room units per screen pixel: at 4 the lines are 32 / 4 = 8 pixels apart and still
  // drawn, beyond that they are left out.
  if (gap / zoom < least_gap) return;
  const double left = std::max(room.x, view.x), right = std::min(room.right(), view.x + view.width);
  const double top = std::max(room.y, view.y), bottom = std::min(room.bottom(), view.y + view.height);
  if (left >= right || top >= bottom) return;  // the room is out of sight
  draw::pen.colour = grid_line;
  draw::pen.alpha = 0.4;
  // Rounds up to a multiple of 32, so lines keep their place in the room while the view scrolls:
  // 40 gives 64.
  const auto first_line = [](double edge) { return std::ceil(edge / gap) * gap; };
  for (double x = first_line(left); x <= right; x += gap) draw::rectangle(x, top, zoom, bottom - top);
  for (double y = first_line(top); y <= bottom; y += gap) draw::rectangle(left, y, right - left, zoom);
  draw::pen = {};
}

void draw_table(const EditorRoom* room, double zoom) {
  draw::pen.colour = table;
  draw::rectangle(view.x, view.y, view.width, view.height);
  if (!room) return;
  draw::pen.colour = sheet;
  draw::rectangle(room->x, room->y, room->width, room->height);
  draw::pen = {};
  draw_layers(*room, false);
  draw_grid(*room, zoom);
  draw::pen.colour = edge;
  draw::outline(room->x - 2 * zoom, room->y - 2 * zoom, room->width + 4 * zoom, room->height + 4 * zoom, 2 * zoom);
}

void obj_editorforeground::draw() {
  if (const EditorRoom* room = get_current_room()) draw_layers(*room, true);
}
