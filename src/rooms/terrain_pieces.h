#pragma once
// Terrain in pieces: the cells that become one solid, slope or platform.

#include "rooms/terrain.h"

// What a letter of terrain stands for
struct TerrainLetter {
  char letter;
  Kind* kind;
  bool tall;       // equal runs of it below each other become one piece
  double scale_x;  // -1: mirrored
};

// A run of one letter, as many cells high as the letter allows
struct TerrainPiece {
  const TerrainLetter* of;
  int column, row, columns, rows;
};
std::vector<TerrainPiece> pieces_of(TerrainText rows);

// Calls `act(piece, column, row)` for each cell that is not air.
template <class Act>
void for_all_but_air(const TerrainText& rows, Act act) {
  for (const TerrainPiece& piece : pieces_of(rows))
    for (int row = piece.row; row < piece.row + piece.rows; ++row)
      for (int column = piece.column; column < piece.column + piece.columns; ++column) act(piece, column, row);
}

// The part of a slope that lies in one of its cells: 0 to 11, in the order of the tileset (ground_tiles.cpp).
int slope_part(const TerrainPiece& slope, int column, int row);
// Slopes that fall to the right use the tiles of rising ones, mirrored.
inline int mirror_flag(const TerrainPiece& piece) { return piece.of->scale_x < 0 ? tile_mirrored : 0; }

char letter_at(const TerrainText& rows, int column, int row);  // 0 outside
TerrainText with_equal_rows(TerrainText rows);  // fills all rows with air up to the length of the longest
std::string named_cell(int column, int row);  // "at column 3, row 5", for errors
