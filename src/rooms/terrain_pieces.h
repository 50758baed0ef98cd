#pragma once
// Terrain in pieces: the cells that become one solid, slope or platform.

#include "rooms/terrain.h"

inline bool is_slope(char letter) { return letter == '/' || letter == '\\'; }
char letter_at(const TerrainText& rows, int column, int row);  // 0 outside
TerrainText with_equal_rows(TerrainText rows);  // fills all rows with air up to the length of the longest
std::string named_cell(int column, int row);    // "at column 3, row 5", for errors

// A run of one letter. Equal runs below each other are one piece, except those of platforms.
struct TerrainPiece {
  char letter;
  int column, row, columns = 1, rows = 1;

  // Slopes that fall to the right are rising ones, mirrored.
  bool is_mirrored() const { return letter == '\\'; }
  int mirror_flag() const { return is_mirrored() ? tile_mirrored : 0; }
  // The part of a slope that lies in one of its cells: 0 to 11, in the order of the tileset (ground_tiles.cpp).
  int slope_part(int at_column, int at_row) const;
};
// Throws a RoomError for a letter that means nothing, and for a slope of a size that does not exist.
std::vector<TerrainPiece> cut_into_pieces(TerrainText rows);

// Calls `act(piece, column, row)` for each cell that is not air.
template <class Act>
void for_all_but_air(const TerrainText& rows, Act act) {
  for (const TerrainPiece& piece : cut_into_pieces(rows))
    for (int row = piece.row; row < piece.row + piece.rows; ++row)
      for (int column = piece.column; column < piece.column + piece.columns; ++column) act(piece, column, row);
}
