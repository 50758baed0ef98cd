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

Colour ground(int x, int y) { return y % 16 == 15 || (x + y / 16 * 8) % 16 == 15 ? joint : earth; }

Colour ground(int x, int y, int open_sides, int open_corners) {
  if (open_sides & top && y < rim) return y == rim - 1 ? ink : grass;
  const bool at_top = y < 2, at_right = last - x < 2, at_bottom = last - y < 2, at_left = x < 2;
  const bool side = (open_sides & right && at_right) || (open_sides & bottom && at_bottom) ||
                    (open_sides & left && at_left);
  const bool corner = (open_corners & top_right && at_top && at_right) ||
                      (open_corners & bottom_right && at_bottom && at_right) ||
                      (open_corners & bottom_left && at_bottom && at_left) ||
                      (open_corners & top_left && at_top && at_left);
  return side || corner ? ink : ground(x, y);
}

// One cell of a slope, which is a line from the lower left to the upper right of all its cells.
struct SlopePart {
  int columns, rows, column, row;
};
constexpr SlopePart slopes[] = {{1, 1, 0, 0}, {2, 1, 0, 0}, {2, 1, 1, 0}, {3, 1, 0, 0}, {3, 1, 1, 0}, {3, 1, 2, 0},
                                {4, 1, 0, 0}, {4, 1, 1, 0}, {4, 1, 2, 0}, {4, 1, 3, 0}, {1, 2, 0, 0}, {1, 2, 0, 1}};

Colour slope(int x, int y, const SlopePart& part) {
  const double along = (part.column * cell + x + 0.5) / (part.columns * cell);
  const double depth = part.row * cell + y + 0.5 - (1 - along) * part.rows * cell;
  if (depth < 0) return {0, 0, 0, 0};
  if (depth < rim - 1) return grass;
  return depth < rim ? ink : ground(x, y);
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

// A pixel of the tile in this column and row of a level's tileset, whose rows rooms/terrain.h describes.
static Colour tile_pixel(int column, int row, int x, int y) {
  constexpr int shapes_row = 16, slope_rims_row = 17, odd_rims_row = 18, open_slopes_row = 23;
  if (row < shapes_row) return ground(x, y, column, row);
  if (row <= slope_rims_row || row >= open_slopes_row) {
    if (column < static_cast<int>(std::size(slopes))) return slope(x, y, slopes[column]);
    enum { alone, left_end, middle, right_end };
    const int part = column - static_cast<int>(std::size(slopes));
    return platform(x, y, part == alone || part == left_end, part == alone || part == right_end);
  }
  const int open_side = row == odd_rims_row ? 1 << column / 4 : 0;  // four tiles for each side
  return ground(x, y, open_side, 0);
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
