#include "rooms/terrain_pieces.h"

#include <algorithm>

#include "frame/solids.h"
#include "frame/utilities.h"

char letter_at(const TerrainText& rows, int column, int row) {
  if (row < 0 || row >= static_cast<int>(rows.size())) return 0;
  if (column < 0 || column >= static_cast<int>(rows[row].size())) return 0;
  return rows[row][column];
}

static const TerrainLetter letters[] = {
    {.letter = '#', .kind = &obj_solid::kind, .tall = true, .scale_x = 1},
    {.letter = '/', .kind = &obj_slope::kind, .tall = true, .scale_x = 1},
    {.letter = '\\', .kind = &obj_slope::kind, .tall = true, .scale_x = -1},
    {.letter = '=', .kind = &obj_platform::kind, .tall = false, .scale_x = 1},
};

// Finds the piece that begins in a cell, and takes its letters out of `rest`.
static TerrainPiece take_piece(TerrainText& rest, int column, int row, const TerrainLetter& of) {
  auto is_mine = [&](int c, int r) { return letter_at(rest, c, r) == of.letter; };
  TerrainPiece piece{.of = &of, .column = column, .row = row, .columns = 1, .rows = 1};
  while (is_mine(column + piece.columns, row)) ++piece.columns;
  const int end = column + piece.columns;
  auto same_run = [&](int r) {
    for (int c = column; c < end; ++c)
      if (!is_mine(c, r)) return false;
    return !is_mine(column - 1, r) && !is_mine(end, r);
  };
  // A wall is one piece as far down as the rows have the same run.
  while (of.tall && same_run(row + piece.rows)) ++piece.rows;
  for (int r = row; r < row + piece.rows; ++r) rest[r].replace(column, piece.columns, piece.columns, '.');
  return piece;
}

std::string named_cell(int column, int row) { return concat("at column ", column, ", row ", row); }

static void must_be_a_slope(const TerrainPiece& piece) {
  if ((piece.rows == 1 && piece.columns <= 4) || (piece.columns == 1 && piece.rows == 2)) return;
  throw RoomError(concat("the slope ", named_cell(piece.column, piece.row), " is ", piece.columns, " x ", piece.rows,
                         " cells; it can be 1 to 4 wide, or 1 wide and 2 high"));
}

std::vector<TerrainPiece> pieces_of(TerrainText rows) {
  std::vector<TerrainPiece> pieces;
  for (int row = 0; row < static_cast<int>(rows.size()); ++row)
    for (int column = 0; column < static_cast<int>(rows[row].size()); ++column) {
      const char letter = rows[row][column];
      if (letter == '.' || letter == ' ' || (letter >= 'A' && letter <= 'Z')) continue;
      const auto found =
          std::find_if(std::begin(letters), std::end(letters), [&](auto& one) { return one.letter == letter; });
      if (found == std::end(letters))
        throw RoomError(std::string("\"") + letter + "\" " + named_cell(column, row) + " is no terrain");
      pieces.push_back(take_piece(rows, column, row, *found));
      if (found->kind == &obj_slope::kind) must_be_a_slope(pieces.back());
    }
  return pieces;
}

TerrainText with_equal_rows(TerrainText rows) {
  std::size_t longest = 0;
  for (const std::string& row : rows) longest = std::max(longest, row.size());
  for (std::string& row : rows) row.resize(longest, '.');
  return rows;
}

int slope_part(const TerrainPiece& slope, int column, int row) {
  // The parts lie in one row: one for the slope of one cell, then two, three and four, then those of the high slope.
  constexpr int first_of_width[] = {0, 0, 1, 1 + 2, 1 + 2 + 3};  // by the width, from 0
  constexpr int first_of_high = 1 + 2 + 3 + 4;
  if (slope.rows > 1) return first_of_high + row - slope.row;
  const bool falls = slope.of->scale_x < 0;
  const int from_low_end = falls ? slope.column + slope.columns - 1 - column : column - slope.column;
  return first_of_width[slope.columns] + from_low_end;
}
