#include "rooms/terrain.h"

#include "level/objects/solids.h"

namespace {

struct PieceKind {
  char letter;
  Kind* kind;
  bool tall;  // equal rows become one piece
  double scale_x;
};
const PieceKind piece_kinds[] = {
    {'#', &obj_solid::kind, true, 1},
    {'/', &obj_slope::kind, true, 1},
    {'\\', &obj_slope::kind, true, -1},
    {'=', &obj_platform::kind, false, 1},
};

// Placed objects of a room file are numbered from 1; pieces of terrain lie above all of them.
constexpr int first_piece = 1 << 23;

constexpr int feet = 46;  // a player's floor lies so far below its origin

// Takes the run of one letter that begins at a cell, and all equal runs below it.
struct Size {
  int columns, rows;
};
Size take(TerrainText& left, int column, int row, const PieceKind& kind) {
  auto is_mine = [&](int c, int r) {
    return c >= 0 && r < static_cast<int>(left.size()) && c < static_cast<int>(left[r].size()) &&
           left[r][c] == kind.letter;
  };
  Size size{1, 1};
  while (is_mine(column + size.columns, row)) ++size.columns;
  const int end = column + size.columns;
  auto same_run = [&](int r) {
    if (is_mine(column - 1, r) || is_mine(end, r)) return false;
    for (int c = column; c < end; ++c)
      if (!is_mine(c, r)) return false;
    return true;
  };
  while (kind.tall && same_run(row + size.rows)) ++size.rows;
  for (int r = row; r < row + size.rows; ++r) left[r].replace(column, size.columns, size.columns, '.');
  return size;
}

}  // namespace

std::vector<Placed> terrain_pieces(const TerrainText& rows) {
  std::vector<Placed> pieces;
  TerrainText left = rows;
  for (int row = 0; row < static_cast<int>(left.size()); ++row)
    for (int column = 0; column < static_cast<int>(left[row].size()); ++column)
      for (const PieceKind& kind : piece_kinds) {
        if (left[row][column] != kind.letter) continue;
        const Size size = take(left, column, row, kind);
        Placed piece;
        piece.object = first_piece + static_cast<int>(pieces.size());
        piece.kind = kind.kind;
        piece.kind_name = kind.kind->name;
        piece.scale_x = size.columns * kind.scale_x;
        piece.scale_y = size.rows;
        // Mirrored round its left edge, so that its box lies on the same cells
        piece.x = (kind.scale_x < 0 ? column + size.columns : column) * cell;
        piece.y = row * cell;
        pieces.push_back(piece);
      }
  return pieces;
}

RoomData room_of_terrain(Room room, const TerrainText& rows) {
  RoomData data;
  data.room = room;
  data.width = 0;
  data.height = static_cast<int>(rows.size()) * cell;
  for (const std::string& row : rows) data.width = std::max(data.width, static_cast<int>(row.size()) * cell);
  data.placed = terrain_pieces(rows);
  Kind* player = kind_named("obj_player1");
  for (int row = 0; player && row < static_cast<int>(rows.size()); ++row)
    if (std::size_t column = rows[row].find('P'); column != std::string::npos) {
      Placed placed{.object = 1, .kind = player, .kind_name = player->name};
      placed.x = static_cast<double>(column) * cell + cell / 2;
      placed.y = (row + 1) * cell - feet;
      data.placed.push_back(placed);
    }
  return data;
}
