#include "rooms/ground_tiles.h"

#include <algorithm>
#include <bit>

#include "rooms/terrain_pieces.h"

Layer empty_layer(const TerrainText& rows, std::string_view name, double depth) {
  Layer layer{.name = std::string(name), .depth = depth};
  layer.rows = static_cast<int>(rows.size());
  layer.columns = rows.empty() ? 0 : static_cast<int>(rows[0].size());
  layer.tiles.resize(static_cast<std::size_t>(layer.columns) * layer.rows);
  return layer;
}

namespace {

// The tileset of a level. The ground is drawn with stones (mass.h), and over them a rim where the ground meets the air.
// Both lie in one tileset of 16 columns:
//
//   rows 0 to 15   rims. The column adds up the open sides: 1 above, 2 right, 4 below, 8 left. The row adds up open
//                  corners between closed sides: 1 above right, 2 below right, 4 below left, 8 above left. So column 9
//                  is open above and to the left. The very first tile, with nothing open, is the dark of the inside.
//   row 16         slopes that rise to the right (falling ones are the same, mirrored), low end first. Tile 0 is one
//                  cell wide; 1 and 2 are two; 3 to 5 three; 6 to 9 four; 10 and 11 are two cells high, upper first.
//                  Then platforms: 12 alone, 13 left end, 14 middle, 15 right end.
//   row 17         the rims of those slopes, which reach into the cell below. Rows 23 to 25 have the rims of slopes
//                  with air below, behind, or both.
//   row 18         straight rims with something on them, four each: above, right, below, left.
//   rows 19 to 22  stones, from the lightest to the darkest: six pairs, then four single ones.
constexpr int shapes_row = 16, slope_rims_row = 17, odd_rims_row = 18, stones_row = 19, open_slopes_row = 23;

constexpr int tileset_columns = 16;
constexpr int tile_number(int column, int row) { return 1 + row * tileset_columns + column; }

// The number of a rim's column or row: the first of four sides or corners counts 1, the others 2, 4 and 8.
unsigned sum_of(const std::array<bool, 4>& open) { return open[0] * 1 + open[1] * 2 + open[2] * 4 + open[3] * 8; }

int stone_tile(const Mass& mass, int column, int row) {
  constexpr int pairs = 6, singles = 4;
  const Mass::Stone stone = mass.stone(column, row);
  if (!stone.is_seen()) return tile_number(0, 0);  // the bare dark of the inside
  const int in_row = stones_row + stone.shade;
  if (stone.part == Mass::Stone::single) return tile_number(2 * pairs + stone.luck % singles, in_row);
  return tile_number(stone.luck % pairs * 2 + stone.part, in_row);
}

bool is_ground(char letter) { return letter == '#' || letter == '/' || letter == '\\'; }

// A cell's neighbours, by their distance. Outside the room, the ground goes on as its outermost cells.
struct Neighbours {
  const TerrainText& rows;
  int column, row;

  char at(int dx, int dy) const {
    const int last_row = static_cast<int>(rows.size()) - 1, last_column = static_cast<int>(rows[0].size()) - 1;
    return rows[std::clamp(row + dy, 0, last_row)][std::clamp(column + dx, 0, last_column)];
  }
  bool air(int dx, int dy) const { return !is_ground(at(dx, dy)); }
};

// The sides of a cell on which a rim is drawn. A slope beside the cell leaves its side open at the low end, as in #/,
// and covers it at the high end, as in /#. A slope above stands on the cell, and one below leaves air between.
struct OpenSides {
  bool above, right, below, left;
};
OpenSides open_sides(const Neighbours& around) {
  return {.above = around.air(0, -1),
          .right = around.air(1, 0) || around.at(1, 0) == '/',
          .below = around.at(0, 1) != '#',
          .left = around.air(-1, 0) || around.at(-1, 0) == '\\'};
}

unsigned sum_of_corners(const Neighbours& around, const OpenSides& sides) {
  // A cell below a slope has no corner tiles: the slope's rim covers them.
  auto open = [&](bool side, int dx, int dy) { return !side && around.at(0, dy) == '#' && around.air(dx, dy); };
  return sum_of({open(sides.right, 1, -1), open(sides.right, 1, 1), open(sides.left, -1, 1), open(sides.left, -1, -1)});
}

// The luck of a cell's rim, for which row and column are swapped: with the luck of the cell itself, the same rim would
// always lie over the same stone.
unsigned luck_of_rim(int column, int row) { return luck_at(row, column); }

int rim_tile(const TerrainText& rows, int column, int row) {
  const Neighbours around{rows, column, row};
  const OpenSides open = open_sides(around);
  const unsigned sides = sum_of({open.above, open.right, open.below, open.left});
  const unsigned corners = sum_of_corners(around, open);
  if (!sides && !corners) return 0;

  constexpr unsigned odd_rims = 4, one_in = 8;  // rims with something on them, and how often one is drawn
  const unsigned odd = luck_of_rim(column, row) % (one_in * odd_rims);
  if (std::has_single_bit(sides) && !corners && odd < odd_rims)
    return tile_number(std::countr_zero(sides) * odd_rims + odd, odd_rims_row);
  return tile_number(sides, corners);
}

int platform_tile(const TerrainText& rows, int column, int row) {
  auto goes_on = [&](int c) { return letter_at(rows, c, row) == '=' || letter_at(rows, c, row) == '#'; };
  const bool left = goes_on(column - 1), right = goes_on(column + 1);
  constexpr int alone = 12, left_end = 13, middle = 14, right_end = 15;
  if (left && right) return tile_number(middle, shapes_row);
  if (left) return tile_number(right_end, shapes_row);
  return tile_number(right ? left_end : alone, shapes_row);
}

int slope_rim_tile(const TerrainText& rows, const TerrainPiece& slope, int column, int row) {
  // Outside the room, no rim is needed
  auto meets_air = [&](int c, int r) {
    const char letter = letter_at(rows, c, r);
    return letter && !is_ground(letter);
  };
  const int behind = column + (slope.of->scale_x < 0 ? -1 : 1);
  const int open = meets_air(column, row + 1) + 2 * meets_air(behind, row);  // in the order of the tileset's rows
  return tile_number(slope_part(slope, column, row), open ? open_slopes_row + open - 1 : slope_rims_row);
}

}  // namespace

GroundTiles terrain_tiles(const TerrainText& rows, const Mass& mass) {
  GroundTiles tiles{empty_layer(rows, "Tiles_1", ground_depth), empty_layer(rows, "Tiles_2", ground_depth - 2)};
  for_all_but_air(rows, [&](const TerrainPiece& piece, int column, int row) {
    auto set_tiles = [&](int stone, int rim) {
      tiles.stones.set_tile(column, row, stone | mirror_flag(piece));
      tiles.rims.set_tile(column, row, rim | mirror_flag(piece));
    };
    if (piece.of->letter == '#') return set_tiles(stone_tile(mass, column, row), rim_tile(rows, column, row));
    if (piece.of->letter == '=') return set_tiles(platform_tile(rows, column, row), 0);
    set_tiles(tile_number(slope_part(piece, column, row), shapes_row), slope_rim_tile(rows, piece, column, row));
  });
  return tiles;
}
