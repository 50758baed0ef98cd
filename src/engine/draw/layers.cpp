// The layers of a room: tiles, backgrounds and decorations.

#include "engine/draw/art.h"

namespace draw {

// ---- Tiles -------------------------------------------------------------------------------------

// Mirrors a tile within its cell, as the bits in its number say: the last one first, as a matrix is built backwards.
static Matrix turned(Matrix m, int tile) {
  // Moves the corner to the far end of a side, and turns the side round.
  auto flip = [&](double& x, double& y) {
    m.x += x * cell;
    m.y += y * cell;
    x = -x;
    y = -y;
  };
  if (tile & tile_mirrored) flip(m.right_x, m.right_y);
  if (tile & tile_upside_down) flip(m.down_x, m.down_y);
  if (tile & tile_diagonal) {  // the picture's right side shows at the bottom
    std::swap(m.right_x, m.down_x);
    std::swap(m.right_y, m.down_y);
  }
  return m;
}

// The columns and rows of the layer whose tiles may be seen
static Box cells_in_view(const Layer& layer) {
  constexpr double reach = 24;  // pixels by which a tile's picture may stick out of its cell
  const Area seen = visible_area();
  auto cell_at = [](double place) { return std::max(static_cast<int>(std::floor(place / cell)), 0); };
  return {.left = cell_at(seen.left - reach - layer.x),
          .top = cell_at(seen.top - reach - layer.y),
          .right = std::min(layer.columns - 1, cell_at(seen.right + reach - layer.x)),
          .bottom = std::min(layer.rows - 1, cell_at(seen.bottom + reach - layer.y))};
}

static void draw_tiles(const Layer& layer) {
  const Art* tiles = nullptr;  // found with the first tile, as an empty layer needs none
  const device::Paint paint = paint_of({.tint = layer.tint, .alpha = layer.alpha});
  const Box cells = cells_in_view(layer);
  for (int row = cells.top; row <= cells.bottom; ++row)
    for (int column = cells.left; column <= cells.right; ++column) {
      const int tile = layer.tile(column, row);
      const int number = (tile & ~tile_turns) - 1;  // in the tileset
      if (number < 0) continue;
      if (!tiles) tiles = &tiles_of(layer.tileset);
      if (number >= tiles->frames()) continue;
      const Point corner{layer.x + column * cell, layer.y + row * cell};
      const Matrix matrix = turned(matrix_of(corner, {}, {}), tile);
      for (const Piece& piece : tiles->frame(number)) put(piece, matrix, paint);
    }
}

// ---- Backgrounds -------------------------------------------------------------------------------

// Fills an area with the layer's picture, in strips of a few pixels' height, each with its own shift and tint.
static void draw_strips(const Layer& layer, const Area& area) {
  constexpr double strip_height = 4;
  const Area seen = visible_area();
  const double width = layer.sprite->width, height = layer.sprite->height;
  const double margin = layer.repeat_x ? width : 0;  // a picture more on both sides, as a shift uncovers the edge
  for (double picture_top = area.top; picture_top < area.bottom; picture_top += height)
    for (double strip_top = 0; strip_top < height; strip_top += strip_height) {
      const double y = picture_top + strip_top;
      if (y + strip_height < seen.top || y > seen.bottom) continue;
      const LayerRow row = layer.row_look(y - seen.top);
      const Look look{.tint = row.tint, .alpha = layer.alpha};
      const double visible_height = std::min(strip_height, height - strip_top);
      for (double x = area.left - margin; x < area.right + margin; x += width)
        sprite_part(layer.sprite, layer.frame, 0, strip_top, width, visible_height, x + row.shift, y, look);
    }
}

static void draw_background(const Layer& layer) {
  const Look look{.tint = layer.tint, .alpha = layer.alpha};
  const double width = layer.sprite->width, height = layer.sprite->height;
  if (width <= 0 || height <= 0) return;
  if (layer.stretch)
    return sprite_stretched(layer.sprite, layer.frame, layer.x, layer.y, room_width(), room_height(), look);
  const Area seen = visible_area();
  Area area{layer.x, layer.y, layer.x + width, layer.y + height};  // of the picture and its repetitions
  if (layer.repeat_x) {
    area.left += std::floor((seen.left - area.left) / width) * width;
    area.right = seen.right;
  }
  if (layer.repeat_y) {
    area.top += std::floor((seen.top - area.top) / height) * height;
    area.bottom = seen.bottom;
  }
  if (layer.row_look) return draw_strips(layer, area);
  sprite_tiled(layer.sprite, layer.frame, area.left, area.top, area.width(), area.height(), look);
}

static void draw_decorations(const Layer& layer) {
  const Area seen = visible_area();
  for (const Decoration& one : layer.decorations) {
    const double x = layer.x + one.x, y = layer.y + one.y;
    // Pixels from its place to its farthest corner at most, however it is turned
    const double reach = std::hypot(one.sprite->width * one.scale_x, one.sprite->height * one.scale_y);
    const bool beside_view = x + reach < seen.left || x - reach > seen.right;
    const bool above_or_below_view = y + reach < seen.top || y - reach > seen.bottom;
    if (beside_view || above_or_below_view) continue;
    sprite(one.sprite, layer.frame, x, y, {one.scale_x, one.scale_y, one.angle, layer.tint, layer.alpha});
  }
}

void layer(const Layer& layer) {
  if (!can_draw()) return;
  draw_decorations(layer);
  if (layer.background()) draw_background(layer);
  else draw_tiles(layer);
}

}  // namespace draw
