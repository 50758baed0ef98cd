// Stand-ins for the tiles of a level: plain ground, slopes and platforms.

#include "engine/draw/art.h"
#include "engine/room.h"

namespace draw {

namespace {
constexpr Colour earth{104, 88, 104}, joint{92, 76, 94}, grass{132, 200, 120}, plank{228, 168, 92}, air{0, 0, 0, 0};
constexpr int last = cell - 1;  // the last pixel of a tile, across and down
constexpr int turf = 5;         // pixels of grass on top of the ground, the lowest of which is a line of ink

// What lies open to the air. The column of a plain ground tile adds up its open sides, the row its open corners.
enum OpenSide { top = 1, right = 2, bottom = 4, left = 8 };
enum OpenCorner { top_right = 1, bottom_right = 2, bottom_left = 4, top_left = 8 };
bool has(int bits, int bit) { return bits & bit; }

// The inside of the ground: a wall of bricks, in which each row is shifted by half a brick
Colour earth_or_joint(int x, int y) {
  constexpr int brick = 16;  // pixels across and down
  const int shift = y / brick * (brick / 2);
  const bool is_joint = y % brick == brick - 1 || (x + shift) % brick == brick - 1;
  return is_joint ? joint : earth;
}

Colour ground(int x, int y, int open_sides, int open_corners) {
  if (has(open_sides, top) && y < turf) return y == turf - 1 ? ink : grass;
  constexpr int line = 2;  // pixels of ink along everything else that is open
  const bool at_top = y < line, at_right = last - x < line, at_bottom = last - y < line, at_left = x < line;
  const bool at_open_side = (at_right && has(open_sides, right)) || (at_bottom && has(open_sides, bottom)) ||
                            (at_left && has(open_sides, left));
  const bool at_open_corner = (at_top && at_right && has(open_corners, top_right)) ||
                              (at_bottom && at_right && has(open_corners, bottom_right)) ||
                              (at_bottom && at_left && has(open_corners, bottom_left)) ||
                              (at_top && at_left && has(open_corners, top_left));
  return at_open_side || at_open_corner ? ink : earth_or_joint(x, y);
}

// One cell of a slope, which is a line from the lower left to the upper right of all its cells.
struct SlopePart {
  int columns = 1, rows = 1;  // of the whole slope
  int column = 0, row = 0;    // of this cell in it
};
constexpr SlopePart slopes[] = {
    {},
    {.columns = 2}, {.columns = 2, .column = 1},
    {.columns = 3}, {.columns = 3, .column = 1}, {.columns = 3, .column = 2},
    {.columns = 4}, {.columns = 4, .column = 1}, {.columns = 4, .column = 2}, {.columns = 4, .column = 3},
    {.rows = 2},    {.rows = 2, .row = 1},
};
constexpr int slope_tiles = std::size(slopes);

Colour slope(int x, int y, const SlopePart& part) {
  const double along = (part.column * cell + x + 0.5) / (part.columns * cell);
  const double depth = part.row * cell + y + 0.5 - (1 - along) * part.rows * cell;
  if (depth < 0) return air;
  if (depth < turf - 1) return grass;
  return depth < turf ? ink : earth_or_joint(x, y);
}

// Whether a post stands so many pixels from an end of a platform
bool is_post(int from_end) { return from_end >= 3 && from_end < 7; }

// A thin plank, through which the player can jump from below. Under each end hangs a short post.
Colour platform(int x, int y, bool is_left_end, bool is_right_end) {
  constexpr int thickness = 8, posts_end = 14;  // pixels from the top
  constexpr int board = 16;                     // pixels from joint to joint
  if (y < thickness) {
    const bool at_end = (is_left_end && x == 0) || (is_right_end && x == last);
    const bool is_line = y == 0 || y == thickness - 1 || x % board == board - 1 || at_end;
    return is_line ? ink : plank;
  }
  const bool at_post = (is_left_end && is_post(x)) || (is_right_end && is_post(last - x));
  return at_post && y < posts_end ? ink : air;
}
}  // namespace

// A pixel of the tile in this column and row of a level's tileset, which has these rows:
//
//    0 to 15   ground with open sides and corners, see `OpenSide`
//   16 and 17  slopes in 12 columns, platforms in 4
//   18         ground with one open side: four tiles for each side
//   19 to 22   ground without an open side
//   23 to 25   slopes and platforms as in row 16
static Colour tile_pixel(int column, int row, int x, int y) {
  if (row <= 15) return ground(x, y, column, row);
  if (row == 18) {
    const int open_side = 1 << column / 4;  // a bit of OpenSide: each side has four tiles
    return ground(x, y, open_side, 0);
  }
  if (row >= 19 && row <= 22) return ground(x, y, 0, 0);

  // Rows 16, 17 and 23 to 25
  if (column < slope_tiles) return slope(x, y, slopes[column]);
  enum { alone, left_end, middle, right_end };
  const int part = column - slope_tiles;
  return platform(x, y, part == alone || part == left_end, part == alone || part == right_end);
}

Art stand_in_tiles() {
  constexpr int columns = 16, rows = 26;
  Pixels image(columns * cell, rows * cell);
  for (int y = 0; y < image.height; ++y)
    for (int x = 0; x < image.width; ++x) image.at(x, y) = tile_pixel(x / cell, y / cell, x % cell, y % cell);
  const Piece whole = put_in_page(image);
  Art art;
  for (int tile = 0; tile < columns * rows; ++tile) {
    Piece piece = whole;
    piece.left = static_cast<std::int16_t>(whole.left + tile % columns * cell);
    piece.top = static_cast<std::int16_t>(whole.top + tile / columns * cell);
    piece.width = piece.height = cell;
    art.pieces.push_back(piece);
  }
  return art;
}

}  // namespace draw
