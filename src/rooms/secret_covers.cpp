#include "rooms/secret_covers.h"

#include "level/objects/blocks/raid.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/secrets.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blocks/targets.h"
#include "rooms/ground_tiles.h"
#include "rooms/terrain_pieces.h"

// A room's terrain, with more and more of its secrets filled in: here a secret block, and a hidden place behind it.
struct SecretGround {
  const TerrainText& open;  // ##..##  as the map has it: both are air
  TerrainText walled;       // ###.##  secret blocks are ground
  TerrainText filled;       // ######  hidden places are ground, too

  bool is_secret_block(int column, int row) const {
    return letter_at(open, column, row) != letter_at(walled, column, row);
  }
};

// ---- Secret blocks -----------------------------------------------------------------------------

static bool is_large(const Placed& block) {
  return block.kind->is(obj_secretbigblock::kind) || block.kind->is(obj_secretmetalblock::kind);
}
static bool passes_for_ground(const Placed& block) {
  if (!block.kind) return false;
  return is_large(block) || block.kind->is(SecretBlock::kind) || block.kind->is(obj_tutorialtrap::kind) ||
         block.kind->is(obj_solid_goblinraid::kind);
}

static int side_of(const Placed& block) { return is_large(block) ? 2 : 1; }  // in cells, unless it is stretched

// The cells that a block covers.
static Box cells_of(const Placed& block) {
  const int side = side_of(block);
  const int column = pixel(block.x / cell), row = pixel(block.y / cell);
  return {column, row, column + std::max(pixel(side * block.scale_x), 1) - 1,
          row + std::max(pixel(side * block.scale_y), 1) - 1};
}

// A square of cells that lies wholly in the ground
static bool all_ground(const TerrainText& rows, int column, int row, int side) {
  for (int r = row; r < row + side; ++r)
    for (int c = column; c < column + side; ++c)
      if (letter_at(rows, c, r) != '#') return false;
  return true;
}

// Adds the ragged edges that the ground around a secret block shows once the block has gone.
static void lay_edges(const TerrainText& rows, const Placed& block, std::vector<Placed>& edges) {
  const Box cells = cells_of(block);
  const int side = side_of(block);
  auto lay = [&](int column, int row, double angle) {
    if (!all_ground(rows, column, row, side)) return;
    Placed edge;
    edge.kind = side == 1 ? &obj_cutoffsmall::kind : &obj_cutoff::kind;
    edge.kind_name = edge.kind->name;
    edge.x = (column + side / 2.0) * cell;
    edge.y = (row + side / 2.0) * cell;
    edge.angle = angle;
    edges.push_back(edge);
  };
  // The picture of an edge faces up. Each is turned towards the block.
  for (int row = cells.top; row <= cells.bottom; row += side) {
    lay(cells.left - side, row, 270);
    lay(cells.right + 1, row, 90);
  }
  for (int column = cells.left; column <= cells.right; column += side) {
    lay(column, cells.top - side, 180);
    lay(column, cells.bottom + 1, 0);
  }
}

static void fill(TerrainText& rows, const Box& cells) {
  for (int row = cells.top; row <= cells.bottom; ++row)
    for (int column = cells.left; column <= cells.right; ++column)
      if (letter_at(rows, column, row)) rows[row][column] = '#';
}

// The terrain with secret blocks filled in, so that they look like the ground around them.
static TerrainText wall_up(TerrainText rows, const std::vector<Placed>& placed) {
  for (const Placed& block : placed)
    if (passes_for_ground(block)) fill(rows, cells_of(block));
  return rows;
}

static std::vector<Placed> edges_around_blocks(const TerrainText& rows, const std::vector<Placed>& placed) {
  std::vector<Placed> edges;
  for (const Placed& block : placed)
    if (passes_for_ground(block)) lay_edges(rows, block, edges);
  return edges;
}

// ---- Hidden places -----------------------------------------------------------------------------

// The cells that covers hide. None, if the covers' tiles were painted by hand.
static std::vector<Box> hollows_of(const RoomData& room) {
  std::vector<Box> hollows;
  auto painted = [](const Layer& one) { return one.name.starts_with(cover_stones); };
  if (std::any_of(room.layers.begin(), room.layers.end(), painted)) return hollows;
  for (const Placed& cover : room.placed)
    if (cover.kind == &obj_secrettile::kind) hollows.push_back(cells_of(cover));
  return hollows;
}

static TerrainText fill_hollows(TerrainText rows, const std::vector<Box>& hollows) {
  for (const Box& hollow : hollows) fill(rows, hollow);
  return rows;
}

// The tiles of a room with hollows. Where the covers lie, both look like the filled ground.
struct CoveredGround {
  GroundTiles ground, covers;
};

// Takes the tiles of the hollows, and of the cells around them, from the filled ground. They become covers, except for
// a secret block beside a hollow: it may break while the cover is still there, so its tiles belong to the ground.
static CoveredGround cover_hollows(const std::vector<Box>& hollows, const SecretGround& ground,
                                   const GroundTiles& filled_tiles, GroundTiles walled_tiles) {
  CoveredGround tiles{.ground = std::move(walled_tiles),
                      .covers = {empty_layer(ground.open, cover_stones, ground_depth),
                                 empty_layer(ground.open, cover_rims, ground_depth)}};
  for (const Box& hollow : hollows)
    for (int row = hollow.top - 1; row <= hollow.bottom + 1; ++row)
      for (int column = hollow.left - 1; column <= hollow.right + 1; ++column) {
        const bool block_beside = ground.is_secret_block(column, row) && !hollow.holds(column, row);
        GroundTiles& to = block_beside ? tiles.ground : tiles.covers;
        to.stones.set_tile(column, row, filled_tiles.stones.tile(column, row));
        to.rims.set_tile(column, row, filled_tiles.rims.tile(column, row));
      }
  return tiles;
}

// ---- The room ----------------------------------------------------------------------------------

static void check_tileset(const Layer& painted, const Layer& tiles) {
  const bool has_other_tileset = !painted.tileset.empty() && painted.tileset != tiles.tileset;
  if (painted.tiles.size() == tiles.tiles.size() && !has_other_tileset) return;
  throw RoomError("the layer " + tiles.name + " has to be painted with the tileset \"" + tiles.tileset + "\"");
}

// Lays the tiles of one layer into the cells that were not painted by hand.
static void merge_layer(RoomData& room, Layer tiles) {
  tiles.tileset = room.theme;
  auto painted =
      std::find_if(room.layers.begin(), room.layers.end(), [&](Layer& one) { return one.name == tiles.name; });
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
  merge_layer(room, std::move(tiles.stones));
  merge_layer(room, std::move(tiles.rims));
}

// Walls inlays into the ground. They lie deep, so they are darkened.
static void lay_inlays(RoomData& room, const Mass& mass) {
  Layer inlays{.name = "Inlays", .depth = ground_depth - 1, .tint = {160, 152, 168}};
  inlays.decorations = mass.inlays(room);
  if (!inlays.decorations.empty()) room.layers.push_back(std::move(inlays));
}

std::vector<Placed> lay_ground(RoomData& room, const TerrainText& terrain) {
  const std::vector<Box> hollows = hollows_of(room);
  const TerrainText walled = wall_up(terrain, room.placed);
  const SecretGround ground{.open = terrain, .walled = walled, .filled = fill_hollows(walled, hollows)};
  std::vector<Placed> edges = edges_around_blocks(terrain, room.placed);

  // The stones are chosen as if there were no hollows: a lighter stone would give a secret away
  const Mass mass(ground.filled);
  GroundTiles tiles = terrain_tiles(ground.walled, mass);
  if (!hollows.empty()) {
    CoveredGround covered = cover_hollows(hollows, ground, terrain_tiles(ground.filled, mass), std::move(tiles));
    lay_tiles(room, std::move(covered.covers));
    tiles = std::move(covered.ground);
  }
  lay_tiles(room, std::move(tiles));

  lay_inlays(room, Mass(terrain));  // the open terrain: an inlay in a hollow would hang in the air
  return edges;
}
