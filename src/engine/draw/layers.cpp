#include "engine/draw/art.h"

namespace draw {

// The part of the room or picture that the target shows.
static Area shown() {
  const auto& [texture, view] = device::target();
  return {-view.shift_x / view.scale_x, -view.shift_y / view.scale_y,
          (texture->width - view.shift_x) / view.scale_x, (texture->height - view.shift_y) / view.scale_y};
}

// ---- Tiles -------------------------------------------------------------------------------------

// Mirrors a tile within its cell, as the bits in its number say.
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
  const Area area = shown();
  auto cell_at = [](double place) { return std::max(static_cast<int>(std::floor(place / cell)), 0); };
  return {.left = cell_at(area.left - reach - layer.x),
          .top = cell_at(area.top - reach - layer.y),
          .right = std::min(layer.columns - 1, cell_at(area.right + reach - layer.x)),
          .bottom = std::min(layer.rows - 1, cell_at(area.bottom + reach - layer.y))};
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
      constexpr double corner = 0;  // of the tile, which lies at the corner of its cell
      const Matrix matrix = matrix_of(layer.x + column * cell, layer.y + row * cell, corner, corner, Look());
      for (const Piece& piece : tiles->frame(number)) put(piece, turned(matrix, tile), paint);
    }
}

// ---- Backgrounds -------------------------------------------------------------------------------

// Draws a picture that repeats in strips of a few pixels' height, each with its own shift and tint.
static void draw_strips(const Layer& layer, double left, double top, double right, double bottom) {
  constexpr double strip_height = 4;
  const Area area = shown();
  const double width = layer.sprite->width, height = layer.sprite->height;
  const double margin = layer.repeat_x ? width : 0;  // a picture more on both sides, as a shift uncovers the edge
  for (double picture_top = top; picture_top < bottom; picture_top += height)
    for (double strip_top = 0; strip_top < height; strip_top += strip_height) {
      const double y = picture_top + strip_top;
      if (y + strip_height < area.top || y > area.bottom) continue;
      const LayerRow row = layer.row_look(y - area.top);
      const Look look{.tint = row.tint, .alpha = layer.alpha};
      const double visible_height = std::min(strip_height, height - strip_top);
      for (double x = left - margin; x < right + margin; x += width)
        sprite_part(layer.sprite, layer.frame, 0, strip_top, width, visible_height, x + row.shift, y, look);
    }
}

static void draw_background(const Layer& layer) {
  const Look look{.tint = layer.tint, .alpha = layer.alpha};
  const double width = layer.sprite->width, height = layer.sprite->height;
  if (width <= 0 || height <= 0) return;
  if (layer.stretch)
    return sprite_stretched(layer.sprite, layer.frame, layer.x, layer.y, room_width(), room_height(), look);
  const Area area = shown();
  double left = layer.x, top = layer.y, right = left + width, bottom = top + height;
  if (layer.repeat_x) {
    left += std::floor((area.left - left) / width) * width;
    right = area.right;
  }
  if (layer.repeat_y) {
    top += std::floor((area.top - top) / height) * height;
    bottom = area.bottom;
  }
  if (layer.row_look) return draw_strips(layer, left, top, right, bottom);
  sprite_tiled(layer.sprite, layer.frame, left, top, right - left, bottom - top, look);
}

static void draw_decorations(const Layer& layer) {
  const Box seen = view.box().grown(1);
  for (const Decoration& one : layer.decorations) {
    const double x = layer.x + one.x, y = layer.y + one.y;
    // pixels from its place to its farthest corner at most, however it is turned
    const double reach = std::hypot(one.sprite->width * one.scale_x, one.sprite->height * one.scale_y);
    if (x + reach < seen.left || x - reach > seen.right || y + reach < seen.top || y - reach > seen.bottom) continue;
    sprite(one.sprite, layer.frame, x, y,
           {.scale_x = one.scale_x,
            .scale_y = one.scale_y,
            .angle = one.angle,
            .tint = layer.tint,
            .alpha = layer.alpha});
  }
}

void layer(const Layer& layer) {
  if (!can_draw()) return;
  draw_decorations(layer);
  if (layer.background()) draw_background(layer);
  else draw_tiles(layer);
}

}  // namespace draw
