// Terrain as text becomes pieces, which are solid, and tiles, which are seen. A room's file holds it as a layer of
// tiles, one for each letter: `lay_terrain` turns that into text first. `room_of_terrain` begins with the text.

#include "rooms/terrain.h"

#include "frame/solids.h"
#include "player/core/player.h"
#include "rooms/ground_tiles.h"
#include "rooms/secret_covers.h"
#include "rooms/terrain_pieces.h"

// Objects of a room file are numbered from 1. The things that terrain adds get higher numbers than all of them.
static constexpr int first_number = 1 << 23;

std::vector<Placed> terrain_pieces(const TerrainText& rows) {
  std::vector<Placed> placed;
  for (const TerrainPiece& piece : pieces_of(rows)) {
    Placed one;
    one.object = first_number + static_cast<int>(placed.size());
    one.kind = piece.of->kind;
    one.kind_name = one.kind->name;
    one.scale_x = piece.columns * piece.of->scale_x;
    one.scale_y = piece.rows;
    // A mirrored piece extends to the left of its x.
    one.x = (one.scale_x < 0 ? piece.column + piece.columns : piece.column) * cell;
    one.y = piece.row * cell;
    placed.push_back(one);
  }
  return placed;
}

GroundTiles terrain_tiles(const TerrainText& rows) {
  const TerrainText even = with_equal_rows(rows);
  return terrain_tiles(even, Mass(even));
}

// The tiles of rooms/terrain.tsx: ground, platform, and the parts of slopes.
constexpr int ground_brush = 1, platform_brush = 2, slope_brush = 3;

static int brush_for(const TerrainPiece& piece, int column, int row) {
  if (piece.of->letter == '#') return ground_brush;
  if (piece.of->letter == '=') return platform_brush;
  return slope_brush + slope_part(piece, column, row);
}

Layer terrain_layer(const TerrainText& rows) {
  Layer layer = empty_layer(with_equal_rows(rows), "terrain");
  layer.tileset = layer.name;
  for_all_but_air(rows, [&](const TerrainPiece& piece, int column, int row) {
    layer.set_tile(column, row, brush_for(piece, column, row) | mirror_flag(piece));
  });
  return layer;
}

static int brush_of(int tile) { return tile & ~tile_turns; }

static char letter_of(int tile) {
  if (brush_of(tile) == ground_brush) return '#';
  if (brush_of(tile) == platform_brush) return '=';
  return tile & tile_mirrored ? '\\' : '/';
}

TerrainText terrain_text(const Layer& terrain) {
  TerrainText rows(terrain.rows, std::string(terrain.columns, '.'));
  for (int row = 0; row < terrain.rows; ++row)
    for (int column = 0; column < terrain.columns; ++column) {
      const int tile = terrain.tile(column, row);
      if (!tile) continue;
      const bool is_slope = brush_of(tile) >= slope_brush;
      if (is_slope && tile & (tile_upside_down | tile_diagonal))
        throw RoomError("the slope " + named_cell(column, row) + " can only be mirrored");
      rows[row][column] = letter_of(tile);
    }
  return rows;
}

void lay_terrain(RoomData& room) {
  const TerrainText rows = terrain_text(room.terrain);
  std::vector<Placed> placed = terrain_pieces(rows);
  for (Placed& edge : lay_ground(room, rows)) {
    edge.object = first_number + static_cast<int>(placed.size());
    placed.push_back(std::move(edge));
  }
  placed.insert(placed.end(), std::move_iterator(room.placed.begin()), std::move_iterator(room.placed.end()));
  room.placed = std::move(placed);
}

static Placed player_in(int column, int row) {
  Placed player;
  player.object = 1;  // the room has no other objects
  player.kind = &obj_player1::kind;
  player.kind_name = player.kind->name;
  player.x = column * cell + cell / 2;
  player.y = (row + 1) * cell - floor_below;
  return player;
}

RoomData room_of_terrain(Room room, const TerrainText& rows) {
  RoomData data;
  data.room = room;
  data.placed = terrain_pieces(rows);
  GroundTiles tiles = terrain_tiles(rows);
  data.layers = {std::move(tiles.stones), std::move(tiles.rims)};
  data.width = data.layers[0].columns * cell;
  data.height = data.layers[0].rows * cell;

  for (int row = 0; row < static_cast<int>(rows.size()); ++row)
    if (const auto column = rows[row].find('P'); column != std::string::npos)
      data.placed.push_back(player_in(static_cast<int>(column), row));
  return data;
}
