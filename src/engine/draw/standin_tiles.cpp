// Stand-ins for the tiles of a level: plain ground, slopes and platforms.

#include "engine/draw/labels.h"
#include "engine/draw/standin.h"
#include "engine/room.h"

namespace draw {

namespace {
constexpr Colour earth{104, 88, 104}, joint{92, 76, 94}, grass{132, 200, 120}, plank{228, 168, 92}, air{0, 0, 0, 0};
constexpr int last = cell - 1;  // the last pixel of a tile, across and down
constexpr int turf = 5;         // pixels of grass on top of the ground, the lowest of which is a line of ink

// Bits of the sides and of the corners of a tile that lie open to the air
enum Side { top = 1, right = 2, bottom = 4, left = 8 };
enum Corner { top_right = 1, bottom_right = 2, bottom_left = 4, top_left = 8 };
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

// The platforms of a tileset, by the sides at which they end
constexpr int platforms[] = {left | right, left, 0, right};

// A thin plank, through which the player can jump from below. Under each end hangs a short post.
Colour platform(int x, int y, int ends) {
  int from_end = cell;  // pixels to the nearest end
  if (has(ends, left)) from_end = x;
  if (has(ends, right)) from_end = std::min(from_end, last - x);
  constexpr int thickness = 8, board = 16;  // pixels: board is the way from joint to joint
  if (y < thickness) {
    const bool at_joint = x % board == board - 1 || from_end == 0;
    return y == 0 || y == thickness - 1 || at_joint ? ink : plank;
  }
  constexpr Box post{3, thickness, 6, 13};  // counted from the end
  return post.holds(from_end, y) ? ink : air;
}
}  // namespace

// Rows of a level's tileset. All others hold slopes and, in the last four columns, platforms. rooms/ground_tiles.cpp
// describes the whole layout.
constexpr int last_open_row = 15;  // up to here, the column adds up the open sides, and the row the open corners
constexpr int one_side_row = 18;   // ground with one open side: four tiles for each side
constexpr int first_closed_row = 19, last_closed_row = 22;  // ground without an open side

static Colour tile_pixel(int column, int row, int x, int y) {
  if (row <= last_open_row) return ground(x, y, column, row);
  if (row == one_side_row) return ground(x, y, 1 << column / 4, 0);
  if (row >= first_closed_row && row <= last_closed_row) return ground(x, y, 0, 0);
  return column < slope_tiles ? slope(x, y, slopes[column]) : platform(x, y, platforms[column - slope_tiles]);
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
    piece.left = whole.left + tile % columns * cell;
    piece.top = whole.top + tile / columns * cell;
    piece.width = piece.height = cell;
    art.pieces.push_back(piece);
  }
  return art;
}

}  // namespace draw
