// Stand-ins for the tiles of a level: plain ground, slopes and platforms.

#include "engine/draw/art.h"
#include "engine/room.h"

namespace draw {

namespace {
constexpr Colour earth{104, 88, 104}, joint{92, 76, 94}, grass{132, 200, 120}, plank{228, 168, 92};
constexpr int last = cell - 1, rim = 5;  // pixels

// What lies open to the air. The column of a plain ground tile adds up its open sides, the row its open corners.
enum OpenSide { top = 1, right = 2, bottom = 4, left = 8 };
enum OpenCorner { top_right = 1, bottom_right = 2, bottom_left = 4, top_left = 8 };

// Ground that nothing lies open to: earth between the joints of a wall
Colour earth_or_joint(int x, int y) { return y % 16 == 15 || (x + y / 16 * 8) % 16 == 15 ? joint : earth; }

Colour ground(int x, int y, int open_sides, int open_corners) {
  if (open_sides & top && y < rim) return y == rim - 1 ? ink : grass;
  const bool at_top = y < 2, at_right = last - x < 2, at_bottom = last - y < 2, at_left = x < 2;
  const int sides = (at_right ? right : 0) | (at_bottom ? bottom : 0) | (at_left ? left : 0);
  const int corners = (at_top && at_right ? top_right : 0) | (at_bottom && at_right ? bottom_right : 0) |
                      (at_bottom && at_left ? bottom_left : 0) | (at_top && at_left ? top_left : 0);
  const bool is_rim = (open_sides & sides) || (open_corners & corners);
  return is_rim ? ink : earth_or_joint(x, y);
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
  if (depth < 0) return {0, 0, 0, 0};
  if (depth < rim - 1) return grass;
  return depth < rim ? ink : earth_or_joint(x, y);
}

// A thin plank, through which the player can jump from below.
Colour platform(int x, int y, bool left_end, bool right_end) {
  constexpr int thickness = 8, posts_end = 14;  // pixels from the top
  const bool at_end = (left_end && x == 0) || (right_end && x == last);
  const bool at_joint = x % 16 == 15;
  if (y < thickness) return y == 0 || y == thickness - 1 || at_end || at_joint ? ink : plank;
  const bool post = (left_end && x >= 3 && x < 7) || (right_end && x > last - 7 && x <= last - 3);
  return post && y < posts_end ? ink : Colour{0, 0, 0, 0};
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
  if (column < slope_tiles) return slope(x, y, slopes[column]);
  enum { alone, left_end, middle, right_end };
  const int part = column - slope_tiles;
  return platform(x, y, part == alone || part == left_end, part == alone || part == right_end);
}

Art stand_in_tiles() {
  constexpr int columns = 16, rows = 26;
  Pixels image(columns * cell, rows * cell);
  for (int row = 0; row < image.height; ++row)
    for (int column = 0; column < image.width; ++column)
      image.at(column, row) = tile_pixel(column / cell, row / cell, column % cell, row % cell);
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
