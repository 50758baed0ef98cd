#include "rooms/covered_ground.h"

#include <algorithm>

#include "level/objects/blocks/raid.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/secret_covers.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blocks/targets.h"
#include "rooms/ground_tiles.h"
#include "rooms/terrain_pieces.h"

static void fill(TerrainText& rows, const Box& cells) {
  for (int row = cells.top; row <= cells.bottom; ++row)
    for (int column = cells.left; column <= cells.right; ++column)
      if (letter_at(rows, column, row)) rows[row][column] = '#';
}

static bool all_ground(const TerrainText& rows, const Box& cells) {
  for (int row = cells.top; row <= cells.bottom; ++row)
    for (int column = cells.left; column <= cells.right; ++column)
      if (letter_at(rows, column, row) != '#') return false;
  return true;
}

// ---- Secret blocks -----------------------------------------------------------------------------

static bool is_any_of(const Placed& thing, std::initializer_list<const Kind*> kinds) {
  return thing.kind && std::ranges::any_of(kinds, [&](const Kind* kind) { return thing.kind->is(*kind); });
}
static bool passes_for_ground(const Placed& thing) {
  return is_any_of(thing, {&SecretBlock::kind, &obj_secretmetalblock::kind, &obj_tutorialtrap::kind,
                           &obj_solid_goblinraid::kind});
}

// The side of a thing that is not stretched, in cells
static int side_of(const Placed& thing) {
  return is_any_of(thing, {&obj_secretbigblock::kind, &obj_secretmetalblock::kind}) ? 2 : 1;
}

// The cells that a thing covers
static Box cells_of(const Placed& thing) {
  const int column = pixel(thing.x / cell), row = pixel(thing.y / cell);
  const int columns = std::max(pixel(side_of(thing) * thing.scale_x), 1);
  const int rows = std::max(pixel(side_of(thing) * thing.scale_y), 1);
  return {column, row, column + columns - 1, row + rows - 1};
}

// Adds the edges around one block, where there is ground for them.
static void add_edges(const TerrainText& terrain, const Placed& block, std::vector<Placed>& edges) {
  const Box cells = cells_of(block);
  const int side = side_of(block);  // of the edges, too
  Kind& kind = side == 1 ? obj_cutoffsmall::kind : obj_cutoff::kind;
  auto add = [&](int column, int row, double angle) {
    if (!all_ground(terrain, {column, row, column + side - 1, row + side - 1})) return;
    const double x = (column + side / 2.0) * cell, y = (row + side / 2.0) * cell;
    edges.push_back({.kind = &kind, .kind_name = kind.name, .x = x, .y = y, .angle = angle});
  };
  constexpr double faces_up = 0, faces_left = 90, faces_down = 180, faces_right = 270;
  for (int row = cells.top; row <= cells.bottom; row += side) {
    add(cells.left - side, row, faces_right);
    add(cells.right + 1, row, faces_left);
  }
  for (int column = cells.left; column <= cells.right; column += side) {
    add(column, cells.top - side, faces_down);
    add(column, cells.bottom + 1, faces_up);
  }
}

std::vector<Placed> edges_around_secrets(const RoomData& room, const TerrainText& terrain) {
  std::vector<Placed> edges;
  for (const Placed& thing : room.placed)
    if (passes_for_ground(thing)) add_edges(terrain, thing, edges);
  return edges;
}

// ---- Hidden places -----------------------------------------------------------------------------

// The cells that covers hide. None, if the covers' tiles were painted by hand.
static std::vector<Box> hollows_of(const RoomData& room) {
  std::vector<Box> hollows;
  auto is_painted = [](const Layer& one) { return one.name.starts_with(cover_stones); };
  if (std::ranges::any_of(room.layers, is_painted)) return hollows;
  for (const Placed& cover : room.placed)
    if (cover.kind == &obj_secrettile::kind) hollows.push_back(cells_of(cover));
  return hollows;
}

static void copy_tiles(const GroundTiles& from, GroundTiles& to, int column, int row) {
  to.stones.set_tile(column, row, from.stones.tile(column, row));
  to.rims.set_tile(column, row, from.rims.tile(column, row));
}

// Covers look like the ground that fills the hollows, and reach one cell beyond them. A secret block there may break
// while the cover is still whole, so it gets its look from the ground instead.
static void lay_covers(CoveredGround& tiles, const std::vector<Box>& hollows, const GroundTiles& filled,
                       const TerrainText& terrain, const TerrainText& walled) {
  // Only secret blocks make the two terrains differ.
  auto is_secret_block = [&](int column, int row) {
    return letter_at(terrain, column, row) != letter_at(walled, column, row);
  };
  GroundTiles covers{empty_layer(terrain, cover_stones, ground_depth), empty_layer(terrain, cover_rims, ground_depth)};
  for (const Box& hollow : hollows)
    for (int row = hollow.top - 1; row <= hollow.bottom + 1; ++row)
      for (int column = hollow.left - 1; column <= hollow.right + 1; ++column) {
        const bool block_beside = !hollow.holds(column, row) && is_secret_block(column, row);
        copy_tiles(filled, block_beside ? tiles.ground : covers, column, row);
      }
  tiles.covers = std::move(covers);
}

CoveredGround cover_secrets(const RoomData& room, const TerrainText& terrain) {
  const std::vector<Box> hollows = hollows_of(room);
  TerrainText walled = terrain;  // with secret blocks as ground
  for (const Placed& thing : room.placed)
    if (passes_for_ground(thing)) fill(walled, cells_of(thing));
  TerrainText filled = walled;  // with hidden places as ground, too
  for (const Box& hollow : hollows) fill(filled, hollow);

  // The stones are chosen as if there were no hollows: a lighter stone would give a secret away
  const Mass mass(filled);
  CoveredGround tiles{.ground = terrain_tiles(walled, mass)};
  if (!hollows.empty()) lay_covers(tiles, hollows, terrain_tiles(filled, mass), terrain, walled);
  return tiles;
}
