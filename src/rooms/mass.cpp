#include "rooms/mass.h"

#include <algorithm>

#include "rooms/terrain_pieces.h"

// Mixes the bits of both numbers, so that cells side by side differ. The factors are large odd numbers of no meaning.
unsigned luck_at(int column, int row) {
  unsigned luck = static_cast<unsigned>(column) * 0x9e3779b1u + static_cast<unsigned>(row) * 0x85ebca77u;
  luck = (luck ^ luck >> 15) * 0x2c1b3c6du;
  return (luck ^ luck >> 13) >> 4;
}

// ---- Depth -------------------------------------------------------------------------------------

// Depths are half cells to the air.
static constexpr int in_air = 0, in_slope = 1, outermost = 2, bottomless = 99;

static int first_guess(char letter) {
  if (letter == '#') return bottomless;
  return is_slope(letter) ? in_slope : in_air;
}

Mass::Mass(const TerrainText& rows)
    : columns_(rows.empty() ? 0 : static_cast<int>(rows[0].size())), rows_(static_cast<int>(rows.size())) {
  depths_.reserve(static_cast<std::size_t>(columns_) * rows_);
  for (const std::string& row : rows)
    for (char letter : row) depths_.push_back(first_guess(letter));

  // The first pass spreads the depths from the upper left, the second one from the lower right.
  for (int row = 0; row < rows_; ++row)
    for (int column = 0; column < columns_; ++column) measure_depth(column, row, -1);
  for (int row = rows_ - 1; row >= 0; --row)
    for (int column = columns_ - 1; column >= 0; --column) measure_depth(column, row, 1);
}

// Takes the least depth that follows from the neighbours which the pass has measured before: those above and to the
// left (-1), or below and to the right (1).
void Mass::measure_depth(int column, int row, int before) {
  constexpr int straight = 2, slanting = 3;  // half cells to a neighbour
  int& own = depths_[row * columns_ + column];
  if (own <= outermost) return;
  own = std::min({own, depth(column + before, row) + straight, depth(column, row + before) + straight,
                  depth(column - 1, row + before) + slanting, depth(column + 1, row + before) + slanting});
}

int Mass::depth(int column, int row) const {
  return depths_[std::clamp(row, 0, rows_ - 1) * columns_ + std::clamp(column, 0, columns_ - 1)];
}

// ---- Stones ------------------------------------------------------------------------------------

// The shade of a stone that lies `deep` half cells below the outermost ones.
static int shade_of(int deep, unsigned luck) {
  // The last digits of `luck` choose the stone's picture. These are others, so that no picture has a shade of its own.
  const int scatter = deep > 1 ? static_cast<int>(luck / 64 % 3) : 0;  // so that the shades do not lie in stripes
  const bool shows_always = luck / 256 % 9 == 0;                       // one stone in nine is seen even in the dark
  const int darkest = shows_always ? Mass::shades - 1 : Mass::shades;
  return std::min((deep + scatter) / 2, darkest);  // a shade darker with each cell
}

// A stone covers two cells side by side. In the next row the stones begin one cell further on.
Mass::Stone Mass::stone(int column, int row) const {
  const bool is_left_half = (column + row) % 2 == 0;
  const int own = depth(column, row), neighbour = depth(is_left_half ? column + 1 : column - 1, row);
  const bool single = neighbour < outermost;  // there is no ground for the other half
  const unsigned luck = luck_at(is_left_half || single ? column : column - 1, row);  // the same for both halves
  const int least_depth = single ? own : std::min(own, neighbour);
  const int shade = shade_of(least_depth - outermost, luck);
  if (single) return {shade, Stone::single, luck};
  return {shade, is_left_half ? Stone::left : Stone::right, luck};
}
