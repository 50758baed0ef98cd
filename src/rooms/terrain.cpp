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

// A run of one letter, with all equal runs below it.
struct Piece {
  const PieceKind* kind;
  int column, row, columns, rows;
};

char letter_at(const TerrainText& rows, int column, int row) {
  if (row < 0 || row >= static_cast<int>(rows.size())) return 0;
  if (column < 0 || column >= static_cast<int>(rows[row].size())) return 0;
  return rows[row][column];
}

Piece take(TerrainText& left, int column, int row, const PieceKind& kind) {
  auto is_mine = [&](int c, int r) { return letter_at(left, c, r) == kind.letter; };
  Piece piece{&kind, column, row, 1, 1};
  while (is_mine(column + piece.columns, row)) ++piece.columns;
  const int end = column + piece.columns;
  auto same_run = [&](int r) {
    for (int c = column; c < end; ++c)
      if (!is_mine(c, r)) return false;
    return !is_mine(column - 1, r) && !is_mine(end, r);
  };
  while (kind.tall && same_run(row + piece.rows)) ++piece.rows;
  for (int r = row; r < row + piece.rows; ++r) left[r].replace(column, piece.columns, piece.columns, '.');
  return piece;
}

std::vector<Piece> pieces_of(TerrainText rows) {
  std::vector<Piece> pieces;
  for (int row = 0; row < static_cast<int>(rows.size()); ++row)
    for (int column = 0; column < static_cast<int>(rows[row].size()); ++column)
      for (const PieceKind& kind : piece_kinds)
        if (rows[row][column] == kind.letter) pieces.push_back(take(rows, column, row, kind));
  return pieces;
}

// ---- What the ground wears ----

constexpr int tileset_columns = 16;
constexpr int tile_number(int column, int row) { return 1 + row * tileset_columns + column; }
constexpr int shapes_row = 16;

int ground_tile(const TerrainText& rows, int column, int row) {
  // Beyond the room's edge the ground goes on as it ends there.
  auto open = [&](int dx, int dy, std::string_view closing) {
    int r = std::clamp(row + dy, 0, static_cast<int>(rows.size()) - 1);
    int c = std::clamp(column + dx, 0, static_cast<int>(rows[r].size()) - 1);
    return closing.find(letter_at(rows, c, r)) == closing.npos;
  };
  const bool above = open(0, -1, "#/\\"), right = open(1, 0, "#\\"), below = open(0, 1, "#"), left = open(-1, 0, "#/");
  auto corner = [&](bool side, bool other, int dx, int dy) { return !side && !other && open(dx, dy, "#/\\"); };
  return tile_number(above * 1 + right * 2 + below * 4 + left * 8,
                     corner(above, right, 1, -1) * 1 + corner(below, right, 1, 1) * 2 +
                         corner(below, left, -1, 1) * 4 + corner(above, left, -1, -1) * 8);
}

int slope_tile(const Piece& slope, int column, int row) {
  const bool falls = slope.kind->scale_x < 0;
  const int from_low_end = falls ? slope.columns - 1 - column : column;
  constexpr int first_of_width[] = {0, 0, 1, 3, 6}, first_of_high = 10;
  const int shape = slope.rows > 1 ? first_of_high + row : first_of_width[slope.columns] + from_low_end;
  return tile_number(shape, shapes_row) | (falls ? tile_mirrored : 0);
}

int platform_tile(const TerrainText& rows, int column, int row) {
  auto goes_on = [&](int c) { return letter_at(rows, c, row) == '=' || letter_at(rows, c, row) == '#'; };
  const bool left = goes_on(column - 1), right = goes_on(column + 1);
  return tile_number(left ? (right ? 14 : 15) : (right ? 13 : 12), shapes_row);
}

}  // namespace

std::vector<Placed> terrain_pieces(const TerrainText& rows) {
  // Objects of a room file are numbered from 1; pieces of terrain lie above all of them.
  constexpr int first_number = 1 << 23;
  std::vector<Placed> placed;
  for (const Piece& piece : pieces_of(rows)) {
    const bool slope = piece.kind->kind == &obj_slope::kind;
    if (slope && !(piece.rows == 1 && piece.columns <= 4) && !(piece.columns == 1 && piece.rows == 2))
      throw RoomError("the slope at column " + std::to_string(piece.column) + ", row " + std::to_string(piece.row) +
                      " is " + std::to_string(piece.columns) + " x " + std::to_string(piece.rows) +
                      " cells; it can be 1 to 4 wide, or 1 wide and 2 high");
    Placed one;
    one.object = first_number + static_cast<int>(placed.size());
    one.kind = piece.kind->kind;
    one.kind_name = one.kind->name;
    one.scale_x = piece.columns * piece.kind->scale_x;
    one.scale_y = piece.rows;
    // A mirrored piece lies to the left of its place.
    one.x = (one.scale_x < 0 ? piece.column + piece.columns : piece.column) * cell;
    one.y = piece.row * cell;
    placed.push_back(one);
  }
  return placed;
}

Layer terrain_tiles(const TerrainText& rows) {
  Layer layer;
  layer.name = "Tiles_1";
  layer.depth = 100;
  layer.rows = static_cast<int>(rows.size());
  for (const std::string& row : rows) layer.columns = std::max(layer.columns, static_cast<int>(row.size()));
  layer.tiles.resize(static_cast<std::size_t>(layer.columns) * layer.rows);
  for (const Piece& piece : pieces_of(rows))
    for (int r = piece.row; r < piece.row + piece.rows; ++r)
      for (int c = piece.column; c < piece.column + piece.columns; ++c)
        layer.set_tile(c, r, piece.kind->letter == '#'   ? ground_tile(rows, c, r)
                             : piece.kind->letter == '=' ? platform_tile(rows, c, r)
                                                         : slope_tile(piece, c - piece.column, r - piece.row));
  return layer;
}

RoomData room_of_terrain(Room room, const TerrainText& rows) {
  RoomData data;
  data.room = room;
  data.placed = terrain_pieces(rows);
  data.layers.push_back(terrain_tiles(rows));
  data.width = data.layers[0].columns * cell;
  data.height = data.layers[0].rows * cell;

  Kind* player = kind_named("obj_player1");
  constexpr int feet = 46;  // the floor lies so far below a player's origin
  for (int row = 0; player && row < static_cast<int>(rows.size()); ++row)
    if (std::size_t column = rows[row].find('P'); column != std::string::npos) {
      Placed one;
      one.object = 1;
      one.kind = player;
      one.kind_name = player->name;
      one.x = static_cast<double>(column) * cell + cell / 2;
      one.y = (row + 1) * cell - feet;
      data.placed.push_back(one);
    }
  return data;
}
