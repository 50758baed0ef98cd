/*
 * Cuts terrain text into rectangles of one letter, from the top row down and from left to right.
 * `cut_into_pieces` works on its own copy of the rows, from which `take_piece` blanks out what it
 * has taken, so no cell lands in two pieces. Slopes are measured as they are cut, and `slope_part`
 * relies on that when it looks up its table by width.
 */
#include "rooms/terrain_pieces.h"

#include <algorithm>

#include "frame/texts.h"

// The 0 equals no terrain letter, so runs end at the borders without tests of their own. Short
// rows end early, too.
char letter_at(const TerrainText& rows, int column, int row) {
  if (row < 0 || row >= std::ssize(rows)) return 0;
  if (column < 0 || column >= std::ssize(rows[row])) return 0;
  return rows[row][column];
}

TerrainText with_equal_rows(TerrainText rows) {
  std::size_t longest = 0;
  for (const std::string& row : rows) longest = std::max(longest, row.size());
  for (std::string& row : rows) row.resize(longest, '.');
  return rows;
}

std::string named_cell(int column, int row) { return concat("at column ", column, ", row ", row); }

static bool is_air(char letter) { return letter == '.' || letter == ' ' || (letter >= 'A' && letter <= 'Z'); }

// Whether the piece's run of letters is also in this row, neither shorter nor longer.
static bool has_same_run(const TerrainText& rows, const TerrainPiece& piece, int row) {
  auto is_mine = [&](int column) { return letter_at(rows, column, row) == piece.letter; };
  const int end = piece.column + piece.columns;
  for (int column = piece.column; column < end; ++column)
    if (!is_mine(column)) return false;
  // The cells on both sides must differ: below a ## in columns 2 and 3, a ### from column 2 does
  // not match.
  return !is_mine(piece.column - 1) && !is_mine(end);
}

// Finds the piece that begins in a cell, and takes its letters out of `rest`.
static TerrainPiece take_piece(TerrainText& rest, int column, int row) {
  TerrainPiece piece{.letter = rest[row][column], .column = column, .row = row};
  while (letter_at(rest, column + piece.columns, row) == piece.letter) ++piece.columns;
  // Platforms in rows below each other stay separate, each with its own top to stand on.
  const bool can_be_high = piece.letter != '=';
  while (can_be_high && has_same_run(rest, piece, row + piece.rows)) ++piece.rows;
  // Only now, because `has_same_run` compares whole runs.
  for (int r = row; r < row + piece.rows; ++r) rest[r].replace(column, piece.columns, piece.columns, '.');
  return piece;
}

static void check_slope(const TerrainPiece& slope) {
  const bool is_low = slope.rows == 1 && slope.columns <= 4, is_high = slope.rows == 2 && slope.columns == 1;
  if (is_low || is_high) return;
  throw RoomError(concat("the slope ", named_cell(slope.column, slope.row), " is ", slope.columns, " x ", slope.rows,
                         " cells; it can be 1 to 4 wide, or 1 wide and 2 high"));
}

std::vector<TerrainPiece> cut_into_pieces(TerrainText rows) {
  std::vector<TerrainPiece> pieces;
  for (int row = 0; row < std::ssize(rows); ++row)
    for (int column = 0; column < std::ssize(rows[row]); ++column) {
      // A copy, as `take_piece` turns this cell into air before the letter is used again.
      const char letter = rows[row][column];
      if (is_air(letter)) continue;
      if (letter != '#' && letter != '=' && !is_slope(letter))
        throw RoomError(concat("\"", letter, "\" ", named_cell(column, row),
                               " is no terrain, and marks no thing"));
      pieces.push_back(take_piece(rows, column, row));
      if (is_slope(letter)) check_slope(pieces.back());
    }
  return pieces;
}

int TerrainPiece::slope_part(int at_column, int at_row) const {
  // The parts lie in one row: one for the slope of one cell, then two, three and four, then those of the high slope.
  constexpr int first_of_width[] = {0, 0, 1, 1 + 2, 1 + 2 + 3};  // by the width, from 0
  constexpr int first_of_high = 1 + 2 + 3 + 4;
  if (rows > 1) return first_of_high + at_row - row;
  // Counts from the right in a mirrored slope. One of 3 cells from column 5 has, in column 5, 5 +
  // 3 - 1 - 5 = 2, and so part 3 + 2 = 5.
  const int from_low_end = is_mirrored() ? column + columns - 1 - at_column : at_column - column;
  return first_of_width[columns] + from_low_end;
}
