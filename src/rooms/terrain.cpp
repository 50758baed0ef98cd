#include "rooms/terrain.h"

#include <bit>

#include "frame/solids.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "rooms/ground_tiles.h"
#include "rooms/secret_covers.h"

char letter_at(const TerrainText& rows, int column, int row) {
  if (row < 0 || row >= static_cast<int>(rows.size())) return 0;
  if (column < 0 || column >= static_cast<int>(rows[row].size())) return 0;
  return rows[row][column];
}

Layer empty_layer(const TerrainText& even, std::string_view name, double depth) {
  Layer layer{.name = std::string(name), .depth = depth};
  layer.rows = static_cast<int>(even.size());
  layer.columns = even.empty() ? 0 : static_cast<int>(even[0].size());
  layer.tiles.resize(static_cast<std::size_t>(layer.columns) * layer.rows);
  return layer;
}

namespace {

struct PieceKind {
  char letter;
  Kind* kind;
  bool tall;  // equal runs below each other become one piece
  double scale_x;
};
const PieceKind piece_kinds[] = {
    {'#', &obj_solid::kind, true, 1},
    {'/', &obj_slope::kind, true, 1},
    {'\\', &obj_slope::kind, true, -1},
    {'=', &obj_platform::kind, false, 1},
};

// Cells that become one solid, slope or platform: a run of one letter, with all equal runs below it.
struct Piece {
  const PieceKind* kind;
  int column, row, columns, rows;
};

// Finds the piece that begins in a cell, and takes its letters out of `rest`.
Piece take(TerrainText& rest, int column, int row, const PieceKind& kind) {
  auto is_mine = [&](int c, int r) { return letter_at(rest, c, r) == kind.letter; };
  Piece piece{&kind, column, row, 1, 1};
  while (is_mine(column + piece.columns, row)) ++piece.columns;
  const int end = column + piece.columns;
  auto same_run = [&](int r) {
    for (int c = column; c < end; ++c)
      if (!is_mine(c, r)) return false;
    return !is_mine(column - 1, r) && !is_mine(end, r);
  };
  while (kind.tall && same_run(row + piece.rows)) ++piece.rows;
  for (int r = row; r < row + piece.rows; ++r) rest[r].replace(column, piece.columns, piece.columns, '.');
  return piece;
}

std::string place(int column, int row) { return concat("at column ", column, ", row ", row); }

void must_be_a_slope(const Piece& piece) {
  if ((piece.rows == 1 && piece.columns <= 4) || (piece.columns == 1 && piece.rows == 2)) return;
  throw RoomError(concat("the slope ", place(piece.column, piece.row), " is ", piece.columns, " x ", piece.rows,
                         " cells; it can be 1 to 4 wide, or 1 wide and 2 high"));
}

std::vector<Piece> pieces_of(TerrainText rows) {
  std::vector<Piece> pieces;
  for (int row = 0; row < static_cast<int>(rows.size()); ++row)
    for (int column = 0; column < static_cast<int>(rows[row].size()); ++column) {
      const char letter = rows[row][column];
      if (letter == '.' || letter == ' ' || (letter >= 'A' && letter <= 'Z')) continue;
      auto kind =
          std::find_if(std::begin(piece_kinds), std::end(piece_kinds), [&](auto& one) { return one.letter == letter; });
      if (kind == std::end(piece_kinds))
        throw RoomError(std::string("\"") + letter + "\" " + place(column, row) + " is no terrain");
      pieces.push_back(take(rows, column, row, *kind));
      if (kind->kind == &obj_slope::kind) must_be_a_slope(pieces.back());
    }
  return pieces;
}

// Fills all rows with air up to the length of the longest.
TerrainText evened(TerrainText rows) {
  std::size_t longest = 0;
  for (const std::string& row : rows) longest = std::max(longest, row.size());
  for (std::string& row : rows) row.resize(longest, '.');
  return rows;
}

template <class Act>
void for_all_but_air(const TerrainText& rows, Act act) {
  for (const Piece& piece : pieces_of(rows))
    for (int row = piece.row; row < piece.row + piece.rows; ++row)
      for (int column = piece.column; column < piece.column + piece.columns; ++column) act(piece, column, row);
}

// Slopes that fall to the right use the tiles of rising ones, mirrored.
int turn_of(const Piece& piece) { return piece.kind->scale_x < 0 ? tile_mirrored : 0; }

// ---- Tiles ----

constexpr int tileset_columns = 16;
constexpr int tile_number(int column, int row) { return 1 + row * tileset_columns + column; }
constexpr int shapes_row = 16, slope_rims_row = 17, odd_rims_row = 18, stones_row = 19, open_slopes_row = 23;

int stone_tile(const Mass& mass, int column, int row) {
  constexpr int pairs = 6, singles = 4;
  const auto [shade, part, luck] = mass.stone(column, row);
  if (shade == Mass::shades) return tile_number(0, 0);
  if (part == Mass::Stone::single) return tile_number(2 * pairs + luck % singles, stones_row + shade);
  return tile_number(luck % pairs * 2 + part, stones_row + shade);
}

bool is_ground(char letter) { return letter == '#' || letter == '/' || letter == '\\'; }

// A cell's neighbours, by their distance. Outside the room, the ground goes on as its outermost cells.
struct Neighbours {
  const TerrainText& rows;
  int column, row;

  char at(int dx, int dy) const {
    const int last_row = static_cast<int>(rows.size()) - 1, last_column = static_cast<int>(rows[0].size()) - 1;
    return rows[std::clamp(row + dy, 0, last_row)][std::clamp(column + dx, 0, last_column)];
  }
  bool air(int dx, int dy) const { return !is_ground(at(dx, dy)); }
};

// The sides and corners of a cell on which a rim is drawn, in the order in which the tileset adds them up.
struct OpenSides {
  bool above, right, below, left;
  unsigned sum() const { return above * 1 + right * 2 + below * 4 + left * 8; }
};
OpenSides open_sides(const Neighbours& around) {
  return {.above = around.air(0, -1),
          .right = around.air(1, 0) || around.at(1, 0) == '/',
          .below = around.at(0, 1) != '#',
          .left = around.air(-1, 0) || around.at(-1, 0) == '\\'};
}
int open_corners(const Neighbours& around, const OpenSides& sides) {
  // A cell below a slope has no corner tiles: the slope's rim covers them
  auto open = [&](bool side, int dx, int dy) { return !side && around.at(0, dy) == '#' && around.air(dx, dy); };
  return open(sides.right, 1, -1) * 1 + open(sides.right, 1, 1) * 2 + open(sides.left, -1, 1) * 4 +
         open(sides.left, -1, -1) * 8;
}

int rim_tile(const TerrainText& rows, int column, int row) {
  const Neighbours around{rows, column, row};
  const OpenSides open = open_sides(around);
  const unsigned sides = open.sum();
  const int corners = open_corners(around, open);
  if (!sides && !corners) return 0;

  constexpr unsigned odd_rims = 4;
  const unsigned odd = luck_at(row, column) % (8 * odd_rims);  // one rim in eight has something on it
  if (std::has_single_bit(sides) && !corners && odd < odd_rims)
    return tile_number(std::countr_zero(sides) * odd_rims + odd, odd_rims_row);
  return tile_number(sides, corners);
}

// The part of a slope that lies in one of its cells: 0 to 11, in the order of the tileset's row 16.
int slope_part(const Piece& slope, int column, int row) {
  constexpr int first_of_width[] = {0, 0, 1, 3, 6}, first_of_high = 10;
  if (slope.rows > 1) return first_of_high + row - slope.row;
  const int from_left = column - slope.column;
  return first_of_width[slope.columns] + (slope.kind->scale_x < 0 ? slope.columns - 1 - from_left : from_left);
}

int platform_tile(const TerrainText& rows, int column, int row) {
  auto goes_on = [&](int c) { return letter_at(rows, c, row) == '=' || letter_at(rows, c, row) == '#'; };
  const bool left = goes_on(column - 1), right = goes_on(column + 1);
  constexpr int alone = 12, left_end = 13, middle = 14, right_end = 15;
  if (left && right) return tile_number(middle, shapes_row);
  if (left) return tile_number(right_end, shapes_row);
  return tile_number(right ? left_end : alone, shapes_row);
}

int slope_rim_tile(const TerrainText& even, const Piece& slope, int column, int row) {
  // Outside the room, no rim is needed
  auto meets_air = [&](int c, int r) {
    const char letter = letter_at(even, c, r);
    return letter && !is_ground(letter);
  };
  const int behind = column + (slope.kind->scale_x < 0 ? -1 : 1);
  const int open = meets_air(column, row + 1) + 2 * meets_air(behind, row);
  return tile_number(slope_part(slope, column, row), open ? open_slopes_row + open - 1 : slope_rims_row);
}

}  // namespace

GroundTiles terrain_tiles(const TerrainText& even, const Mass& mass) {
  GroundTiles tiles{empty_layer(even, "Tiles_1", ground_depth), empty_layer(even, "Tiles_2", ground_depth - 2)};
  for_all_but_air(even, [&](const Piece& piece, int column, int row) {
    auto wear = [&](int stone, int rim) {
      tiles.stones.set_tile(column, row, stone | turn_of(piece));
      tiles.rims.set_tile(column, row, rim | turn_of(piece));
    };
    if (piece.kind->letter == '#') return wear(stone_tile(mass, column, row), rim_tile(even, column, row));
    if (piece.kind->letter == '=') return wear(platform_tile(even, column, row), 0);
    wear(tile_number(slope_part(piece, column, row), shapes_row), slope_rim_tile(even, piece, column, row));
  });
  return tiles;
}

std::vector<Placed> terrain_pieces(const TerrainText& rows) {
  // Objects of a room file are numbered from 1; pieces of terrain get higher numbers than all of them.
  constexpr int first_number = 1 << 23;
  std::vector<Placed> placed;
  for (const Piece& piece : pieces_of(rows)) {
    Placed one;
    one.object = first_number + static_cast<int>(placed.size());
    one.kind = piece.kind->kind;
    one.kind_name = one.kind->name;
    one.scale_x = piece.columns * piece.kind->scale_x;
    one.scale_y = piece.rows;
    // A mirrored piece extends to the left of its x.
    one.x = (one.scale_x < 0 ? piece.column + piece.columns : piece.column) * cell;
    one.y = piece.row * cell;
    placed.push_back(one);
  }
  return placed;
}

GroundTiles terrain_tiles(const TerrainText& rows) {
  const TerrainText even = evened(rows);
  return terrain_tiles(even, Mass(even));
}

// The tiles of rooms/terrain.tsx: ground, platform, and the parts of slopes.
constexpr int ground_brush = 1, platform_brush = 2, slope_brush = 3;

static int brush_for(const Piece& piece, int column, int row) {
  if (piece.kind->letter == '#') return ground_brush;
  if (piece.kind->letter == '=') return platform_brush;
  return slope_brush + slope_part(piece, column, row);
}

Layer terrain_layer(const TerrainText& rows) {
  Layer layer = empty_layer(evened(rows), "terrain");
  layer.tileset = layer.name;
  for_all_but_air(rows, [&](const Piece& piece, int column, int row) {
    layer.set_tile(column, row, brush_for(piece, column, row) | turn_of(piece));
  });
  return layer;
}

static char letter_of(int tile) {
  const int brush = tile & ~tile_turns;
  if (brush == ground_brush) return '#';
  if (brush == platform_brush) return '=';
  return tile & tile_mirrored ? '\\' : '/';
}

TerrainText terrain_text(const Layer& terrain) {
  TerrainText rows(terrain.rows, std::string(terrain.columns, '.'));
  for (int row = 0; row < terrain.rows; ++row)
    for (int column = 0; column < terrain.columns; ++column) {
      const int tile = terrain.tile(column, row);
      if (!tile) continue;
      const bool is_slope = (tile & ~tile_turns) >= slope_brush;
      if (is_slope && tile & (tile_upside_down | tile_diagonal))
        throw RoomError("the slope " + place(column, row) + " can only be mirrored");
      rows[row][column] = letter_of(tile);
    }
  return rows;
}

void lay_terrain(RoomData& room) {
  const TerrainText rows = terrain_text(room.terrain);
  std::vector<Placed> placed = terrain_pieces(rows);
  for (Placed& edge : lay_ground(room, rows)) {  // edges lie in ground, so `placed` is not empty
    edge.object = placed.back().object + 1;
    placed.push_back(std::move(edge));
  }
  placed.insert(placed.end(), std::move_iterator(room.placed.begin()), std::move_iterator(room.placed.end()));
  room.placed = std::move(placed);
}

RoomData room_of_terrain(Room room, const TerrainText& rows) {
  RoomData data;
  data.room = room;
  data.placed = terrain_pieces(rows);
  GroundTiles tiles = terrain_tiles(rows);
  data.layers = {std::move(tiles.stones), std::move(tiles.rims)};
  data.width = data.layers[0].columns * cell;
  data.height = data.layers[0].rows * cell;

  for (int row = 0; row < static_cast<int>(rows.size()); ++row)
    if (std::size_t column = rows[row].find('P'); column != std::string::npos) {
      Placed player;
      player.object = 1;
      player.kind = &obj_player1::kind;
      player.kind_name = player.kind->name;
      player.x = static_cast<double>(column) * cell + cell / 2;
      player.y = (row + 1) * cell - floor_below;
      data.placed.push_back(player);
    }
  return data;
}
