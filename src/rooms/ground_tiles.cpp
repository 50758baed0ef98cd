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
//   rows 0 to 15   rims. The column adds up the open sides (`Side`), the row the open corners between closed sides
//                  (`Corner`). So column 9 is open above and to the left. The very first tile, with nothing open, is
//                  the dark of the inside.
//   row 16         slopes that rise to the right (falling ones are the same, mirrored), low end first. Tile 0 is one
//                  cell wide; 1 and 2 are two; 3 to 5 three; 6 to 9 four; 10 and 11 are two cells high, upper first.
//                  Then platforms: 12 alone, 13 left end, 14 middle, 15 right end.
//   row 17         the rims of those slopes, which reach into the cell below. Rows 23 to 25 have the rims of slopes
//                  with air below, behind, or both.
//   row 18         rims of one side with something on them, four each: above, right, below, left.
//   rows 19 to 22  stones, from the lightest to the darkest: six pairs, then four single ones.
enum Side : unsigned { open_above = 1, open_right = 2, open_below = 4, open_left = 8 };
enum Corner : unsigned { open_above_right = 1, open_below_right = 2, open_below_left = 4, open_above_left = 8 };
constexpr int shapes_row = 16, slope_rims_row = 17, decorated_rims_row = 18, stones_row = 19;
constexpr int air_below_row = 23, air_behind_row = 24, air_around_row = 25;

constexpr int tileset_columns = 16;
constexpr int tile_number(int column, int row) { return 1 + row * tileset_columns + column; }

int stone_tile(const Mass& mass, int column, int row) {
  constexpr int pairs = 6, singles = 4;
  const Mass::Stone stone = mass.stone(column, row);
  if (!stone.is_seen()) return tile_number(0, 0);  // the bare dark of the inside
  const int in_row = stones_row + stone.shade;
  if (stone.part == Mass::Stone::single) return tile_number(2 * pairs + stone.luck % singles, in_row);
  const int left_half = stone.luck % pairs * 2;
  return tile_number(stone.part == Mass::Stone::left ? left_half : left_half + 1, in_row);
}

bool is_ground(char letter) { return letter == '#' || is_slope(letter); }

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
unsigned open_sides(const Neighbours& around) {
  unsigned open = 0;
  if (around.air(0, -1)) open |= open_above;
  if (around.air(1, 0) || around.at(1, 0) == '/') open |= open_right;
  if (around.at(0, 1) != '#') open |= open_below;
  if (around.air(-1, 0) || around.at(-1, 0) == '\\') open |= open_left;
  return open;
}

unsigned open_corners(const Neighbours& around, unsigned sides) {
  auto is_open = [&](int dx, int dy) {
    const bool beside_is_closed = !(sides & (dx > 0 ? open_right : open_left));
    // A cell below a slope has no corner tiles: the slope's rim covers them.
    return beside_is_closed && around.at(0, dy) == '#' && around.air(dx, dy);
  };
  return is_open(1, -1) * open_above_right | is_open(1, 1) * open_below_right |
         is_open(-1, 1) * open_below_left | is_open(-1, -1) * open_above_left;
}

int rim_tile(const TerrainText& rows, int column, int row) {
  const Neighbours around{rows, column, row};
  const unsigned sides = open_sides(around), corners = open_corners(around, sides);
  if (!sides && !corners) return 0;

  const bool has_one_side = std::has_single_bit(sides) && !corners;
  constexpr unsigned decorated = 4, one_in = 8;  // decorated rims for each side, and how often one is drawn
  // Row and column are swapped: with the luck of the cell itself, the same rim would always lie over the same stone.
  const unsigned luck = luck_at(row, column) % (one_in * decorated);
  if (has_one_side && luck < decorated)
    return tile_number(std::countr_zero(sides) * decorated + luck, decorated_rims_row);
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
  const bool below = meets_air(column, row + 1);
  const bool behind = meets_air(slope.is_mirrored() ? column - 1 : column + 1, row);
  int in_row = slope_rims_row;
  if (below && behind) in_row = air_around_row;
  else if (below) in_row = air_below_row;
  else if (behind) in_row = air_behind_row;
  return tile_number(slope.slope_part(column, row), in_row);
}

}  // namespace

GroundTiles terrain_tiles(const TerrainText& rows, const Mass& mass) {
  GroundTiles tiles{empty_layer(rows, "Tiles_1", ground_depth), empty_layer(rows, "Tiles_2", ground_depth - 2)};
  for_all_but_air(rows, [&](const TerrainPiece& piece, int column, int row) {
    auto set_tiles = [&](int stone, int rim) {
      tiles.stones.set_tile(column, row, stone | piece.mirror_flag());
      tiles.rims.set_tile(column, row, rim | piece.mirror_flag());
    };
    if (piece.letter == '#') return set_tiles(stone_tile(mass, column, row), rim_tile(rows, column, row));
    if (piece.letter == '=') return set_tiles(platform_tile(rows, column, row), 0);
    set_tiles(tile_number(piece.slope_part(column, row), shapes_row), slope_rim_tile(rows, piece, column, row));
  });
  return tiles;
}
