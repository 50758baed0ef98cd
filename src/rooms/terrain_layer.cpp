// Turns terrain into a layer of a room file, and back. The layer is painted with the tiles of rooms/terrain.tsx.

#include "rooms/ground_tiles.h"
#include "rooms/terrain_pieces.h"

// The numbers of these tiles. `slope_brush` is the first of the parts of slopes
static constexpr int ground_brush = 1, platform_brush = 2, slope_brush = 3;

static int brush_for(const TerrainPiece& piece, int column, int row) {
  if (piece.letter == '#') return ground_brush;
  if (piece.letter == '=') return platform_brush;
  return slope_brush + piece.slope_part(column, row);
}

Layer terrain_layer(const TerrainText& rows) {
  Layer layer = empty_layer(with_equal_rows(rows), "terrain");
  layer.tileset = layer.name;
  for_all_but_air(rows, [&](const TerrainPiece& piece, int column, int row) {
    layer.set_tile(column, row, brush_for(piece, column, row) | piece.mirror_flag());
  });
  return layer;
}

static char letter_of(int tile) {
  const int brush = tile & ~tile_turns;
  if (brush == ground_brush) return '#';
  if (brush == platform_brush) return '=';
  return tile & tile_mirrored ? '\\' : '/';
}

TerrainText terrain_text(const Layer& terrain) {
  TerrainText rows(terrain.rows, std::string(terrain.columns, '.'));
  for (int row = 0; row < terrain.rows; ++row)
    for (int column = 0; column < terrain.columns; ++column) {
      const int tile = terrain.tile(column, row);
      if (!tile) continue;
      const char letter = letter_of(tile);
      if (is_slope(letter) && tile & (tile_upside_down | tile_diagonal))
        throw RoomError("the slope " + named_cell(column, row) + " can only be mirrored");
      rows[row][column] = letter;
    }
  return rows;
}
