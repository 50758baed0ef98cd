// Terrain as text becomes pieces, which are solid, and tiles, which are seen. `lay_terrain` adds both to a room that
// was read from its file, and `room_of_terrain` builds a room of them.

#include "rooms/terrain.h"

#include <algorithm>

#include "frame/solids.h"
#include "player/core/player.h"
#include "rooms/covered_ground.h"
#include "rooms/ground_tiles.h"
#include "rooms/inlays.h"
#include "rooms/terrain_pieces.h"

// Counts on from `first_added_object`, so it has to be called before the new piece is pushed. With
// three pieces there, the fourth gets `first_added_object + 3`.
static int next_number(const std::vector<Placed>& added) {
  return first_added_object + static_cast<int>(added.size());
}

// The last case needs no test for '#', as `cut_into_pieces` throws for unknown letters.
static Kind& kind_for(char letter) {
  if (is_slope(letter)) return obj_slope::kind;
  return letter == '=' ? obj_platform::kind : obj_solid::kind;
}

std::vector<Placed> terrain_pieces(const TerrainText& rows) {
  std::vector<Placed> placed;
  for (const TerrainPiece& piece : cut_into_pieces(rows)) {
    Kind& kind = kind_for(piece.letter);
    Placed one{.object = next_number(placed), .kind = &kind, .kind_name = kind.name};
    // A mirrored piece extends to the left of its x.
    one.x = (piece.is_mirrored() ? piece.column + piece.columns : piece.column) * cell;
    one.y = piece.row * cell;
    // The negative scale undoes the shifted x: a falling slope in columns 5 and 6 has x = 7 * 32 =
    // 224 and scale -2, and so reaches back to 160.
    one.scale_x = piece.is_mirrored() ? -piece.columns : piece.columns;
    one.scale_y = piece.rows;
    placed.push_back(std::move(one));
  }
  return placed;
}

GroundTiles terrain_tiles(const TerrainText& rows) {
  // `Mass` needs rows of the same length.
  const TerrainText even = with_equal_rows(rows);
  return terrain_tiles(even, Mass(even));
}

static void check_tileset(const Layer& painted, const Layer& tiles) {
  // A painted layer that names no tileset is accepted. The sizes must agree because `lay_layer`
  // walks both lists of tiles with one index.
  const bool has_other_tileset = !painted.tileset.empty() && painted.tileset != tiles.tileset;
  if (painted.tiles.size() == tiles.tiles.size() && !has_other_tileset) return;
  throw RoomError("the layer " + tiles.name + " has to be painted with the tileset \"" + tiles.tileset + "\"");
}

// Lays the tiles of one layer into the cells that were not painted by hand.
static void lay_layer(RoomData& room, Layer tiles) {
  // Set first, since `check_tileset` compares it with the painted layer's.
  tiles.tileset = room.theme;
  const auto painted = std::ranges::find(room.layers, tiles.name, &Layer::name);
  if (painted == room.layers.end()) {
    room.layers.push_back(std::move(tiles));
    return;
  }
  check_tileset(*painted, tiles);
  painted->tileset = tiles.tileset;
  for (std::size_t i = 0; i < tiles.tiles.size(); ++i)
    if (!painted->tiles[i]) painted->tiles[i] = tiles.tiles[i];
}

static void lay_tiles(RoomData& room, GroundTiles tiles) {
  lay_layer(room, std::move(tiles.stones));
  lay_layer(room, std::move(tiles.rims));
}

void lay_terrain(RoomData& room) {
  const TerrainText rows = terrain_text(room.terrain);
  std::vector<Placed> placed = terrain_pieces(rows);
  // Edges continue the numbering of the terrain's pieces, so no two added things share a number.
  for (Placed& edge : edges_around_secrets(room, rows)) {
    edge.object = next_number(placed);
    placed.push_back(std::move(edge));
  }

  CoveredGround tiles = cover_secrets(room, rows);
  if (tiles.covers) lay_tiles(room, std::move(*tiles.covers));
  lay_tiles(room, std::move(tiles.ground));
  lay_inlays(room, rows);

  // Comes last, as the moves hollow out `room.placed`, and the calls above are still given the
  // whole room. The terrain's pieces end up before the room's own things.
  placed.insert(placed.end(), std::move_iterator(room.placed.begin()), std::move_iterator(room.placed.end()));
  room.placed = std::move(placed);
}

static Placed player_in(int column, int row) {
  Placed player{.object = 1, .kind = &obj_player1::kind, .kind_name = obj_player1::kind.name};  // the only one
  player.x = column * cell + cell / 2;
  // The player stands on the floor of the cell, so y counts from its lower edge, `floor_below`
  // higher. In column 3, x is 3 * 32 + 16 = 112.
  player.y = (row + 1) * cell - floor_below;
  return player;
}

RoomData room_of_terrain(Room room, const TerrainText& rows) {
  RoomData data{.room = room, .placed = terrain_pieces(rows)};
  GroundTiles tiles = terrain_tiles(rows);
  data.layers = {std::move(tiles.stones), std::move(tiles.rims)};
  // The layer was made from evened rows, so the longest row decides: 30 letters give 960 pixels.
  data.width = data.layers[0].columns * cell;
  data.height = data.layers[0].rows * cell;

  // `terrain_pieces` passes over a P as air, so the player is added here.
  for (int row = 0; row < std::ssize(rows); ++row)
    if (const auto column = rows[row].find('P'); column != std::string::npos)
      data.placed.push_back(player_in(static_cast<int>(column), row));
  return data;
}
