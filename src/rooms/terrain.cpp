#include "rooms/terrain.h"

#include "level/objects/blocks.h"
#include "level/objects/secrets.h"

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

std::string place(int column, int row) {
  return "at column " + std::to_string(column) + ", row " + std::to_string(row);
}

void must_be_a_slope(const Piece& piece) {
  if ((piece.rows == 1 && piece.columns <= 4) || (piece.columns == 1 && piece.rows == 2)) return;
  throw RoomError("the slope " + place(piece.column, piece.row) + " is " +
                  std::to_string(piece.columns) + " x " + std::to_string(piece.rows) +
                  " cells; it can be 1 to 4 wide, or 1 wide and 2 high");
}

std::vector<Piece> pieces_of(TerrainText rows) {
  std::vector<Piece> pieces;
  for (int row = 0; row < static_cast<int>(rows.size()); ++row)
    for (int column = 0; column < static_cast<int>(rows[row].size()); ++column) {
      const char letter = rows[row][column];
      if (letter == '.' || letter == ' ' || (letter >= 'A' && letter <= 'Z')) continue;
      auto kind = std::find_if(std::begin(piece_kinds), std::end(piece_kinds), [&](auto& one) { return one.letter == letter; });
      if (kind == std::end(piece_kinds)) throw RoomError(std::string("\"") + letter + "\" " + place(column, row) + " is no terrain");
      pieces.push_back(take(rows, column, row, *kind));
      if (kind->kind == &obj_slope::kind) must_be_a_slope(pieces.back());
    }
  return pieces;
}

// A layer in which `tile` numbers each cell that is not air. What falls is what rises, mirrored.
template <class Tile>
Layer layer_of(TerrainText rows, Tile tile) {
  Layer layer;
  layer.rows = static_cast<int>(rows.size());
  for (const std::string& row : rows) layer.columns = std::max(layer.columns, static_cast<int>(row.size()));
  for (std::string& row : rows) row.resize(static_cast<std::size_t>(layer.columns), '.');
  layer.tiles.resize(static_cast<std::size_t>(layer.columns) * layer.rows);
  for (const Piece& piece : pieces_of(rows))
    for (int row = piece.row; row < piece.row + piece.rows; ++row)
      for (int column = piece.column; column < piece.column + piece.columns; ++column)
        layer.set_tile(column, row, tile(rows, piece, column, row) | (piece.kind->scale_x < 0 ? tile_mirrored : 0));
  return layer;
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

// Which part of a slope lies in one of its cells: 0 to 11, in the order of the tileset's last row.
int slope_part(const Piece& slope, int column, int row) {
  constexpr int first_of_width[] = {0, 0, 1, 3, 6}, first_of_high = 10;
  if (slope.rows > 1) return first_of_high + row - slope.row;
  const int from_left = column - slope.column;
  return first_of_width[slope.columns] + (slope.kind->scale_x < 0 ? slope.columns - 1 - from_left : from_left);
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
  Layer layer = layer_of(rows, [](const TerrainText& even, const Piece& piece, int column, int row) {
    if (piece.kind->letter == '#') return ground_tile(even, column, row);
    if (piece.kind->letter == '=') return platform_tile(even, column, row);
    return tile_number(slope_part(piece, column, row), shapes_row);
  });
  layer.name = "Tiles_1";
  layer.depth = 100;
  return layer;
}

// The tiles of rooms/terrain.tsx: ground, platform, and the parts of slopes.
constexpr int ground_brush = 1, platform_brush = 2, slope_brush = 3;

Layer terrain_layer(const TerrainText& rows) {
  Layer layer = layer_of(rows, [](const TerrainText&, const Piece& piece, int column, int row) {
    if (piece.kind->letter == '#') return ground_brush;
    if (piece.kind->letter == '=') return platform_brush;
    return slope_brush + slope_part(piece, column, row);
  });
  layer.name = layer.tileset = "terrain";
  return layer;
}

TerrainText terrain_text(const Layer& terrain) {
  TerrainText rows(terrain.rows, std::string(terrain.columns, '.'));
  for (int row = 0; row < terrain.rows; ++row)
    for (int column = 0; column < terrain.columns; ++column) {
      const int tile = terrain.tile(column, row), brush = tile & ~tile_turns;
      if (!tile) continue;
      if (brush >= slope_brush && tile & (tile_upside_down | tile_diagonal))
        throw RoomError("the slope " + place(column, row) + " can only be mirrored");
      rows[row][column] = brush == ground_brush     ? '#'
                          : brush == platform_brush ? '='
                          : tile & tile_mirrored    ? '\\'
                                                    : '/';
    }
  return rows;
}

// ---- Walls with something behind them ----------------------------------------------------------

// Where it lies, in cells.
static Box cells_of(const Placed& block) {
  const int side = block.kind->is(obj_secretblock::kind) || block.kind->is(obj_secrettile::kind) ? 1 : 2;
  const int column = pixel(block.x / cell), row = pixel(block.y / cell);
  return {column, row, column + std::max(pixel(side * block.scale_x), 1) - 1,
          row + std::max(pixel(side * block.scale_y), 1) - 1};
}

// The ragged edges that show on the ground around it once it has gone.
static void lay_edges(const TerrainText& rows, const Placed& block, std::vector<Placed>& edges) {
  const Box cells = cells_of(block);
  const bool small = block.kind->is(obj_secretblock::kind);
  const int side = small ? 1 : 2;
  auto lay = [&](int column, int row, double angle) {
    for (int r = row; r < row + side; ++r)
      for (int c = column; c < column + side; ++c)
        if (letter_at(rows, c, r) != '#') return;
    Placed edge;
    edge.kind = small ? &obj_cutoffsmall::kind : &obj_cutoff::kind;
    edge.kind_name = edge.kind->name;
    edge.x = (column + side / 2.0) * cell;
    edge.y = (row + side / 2.0) * cell;
    edge.angle = angle;
    edges.push_back(edge);
  };
  for (int row = cells.top; row <= cells.bottom; row += side) {
    lay(cells.left - side, row, 270);
    lay(cells.right + 1, row, 90);
  }
  for (int column = cells.left; column <= cells.right; column += side) {
    lay(column, cells.top - side, 180);
    lay(column, cells.bottom + 1, 0);
  }
}

static void fill(TerrainText& rows, const Box& cells) {
  for (int row = cells.top; row <= cells.bottom; ++row)
    for (int column = cells.left; column <= cells.right; ++column)
      if (letter_at(rows, column, row)) rows[row][column] = '#';
}

// They look like the ground that they lie in.
static TerrainText cover_secrets(TerrainText rows, const std::vector<Placed>& placed, std::vector<Placed>& edges) {
  const TerrainText ground = rows;
  for (const Placed& block : placed) {
    if (!block.kind || !(block.kind->is(SecretBlock::kind) || block.kind->is(obj_secretmetalblock::kind))) continue;
    fill(rows, cells_of(block));
    lay_edges(ground, block, edges);
  }
  return rows;
}

// The ground as it would look without the hollows that covers hide, for the covers to take. A secret block
// beside one wears that look itself, since it may be gone while the cover is there.
static void cover_hollows(RoomData& room, const TerrainText& ground, const TerrainText& walled, Layer& worn) {
  auto painted = [](const Layer& one) { return one.name.starts_with(cover_layer); };
  if (std::any_of(room.layers.begin(), room.layers.end(), painted)) return;
  TerrainText filled = walled;
  std::vector<Box> hollows;
  for (const Placed& cover : room.placed)
    if (cover.kind == &obj_secrettile::kind) fill(filled, hollows.emplace_back(cells_of(cover)));
  if (hollows.empty()) return;

  Layer& covers = room.layers.emplace_back(worn);
  covers.name = cover_layer;
  std::fill(covers.tiles.begin(), covers.tiles.end(), 0);
  for (const Box& hollow : hollows)
    for (int row = hollow.top - 1; row <= hollow.bottom + 1; ++row)
      for (int column = hollow.left - 1; column <= hollow.right + 1; ++column) {
        if (letter_at(filled, column, row) != '#') continue;
        const bool covered = hollow.holds(column, row) || ground[row][column] == '#';
        const bool secret_block = walled[row][column] == '#';
        if (covered || secret_block)
          (covered ? covers : worn).set_tile(column, row, ground_tile(filled, column, row));
      }
}

void lay_terrain(RoomData& room) {
  const TerrainText rows = terrain_text(room.terrain);
  std::vector<Placed> placed = terrain_pieces(rows), edges;
  const TerrainText walled = cover_secrets(rows, room.placed, edges);
  Layer worn = terrain_tiles(walled);
  worn.tileset = room.theme;
  cover_hollows(room, rows, walled, worn);
  for (Placed& edge : edges) edge.object = placed.back().object + 1, placed.push_back(std::move(edge));
  placed.insert(placed.end(), std::move_iterator(room.placed.begin()), std::move_iterator(room.placed.end()));
  room.placed = std::move(placed);

  auto painted = std::find_if(room.layers.begin(), room.layers.end(), [&](Layer& one) { return one.name == worn.name; });
  if (painted == room.layers.end()) {
    room.layers.push_back(std::move(worn));
    return;
  }
  if (painted->tiles.size() != worn.tiles.size() || (!painted->tileset.empty() && painted->tileset != worn.tileset))
    throw RoomError("the layer " + worn.name + " has to be painted with the tileset \"" + worn.tileset + "\"");
  painted->tileset = worn.tileset;
  for (std::size_t i = 0; i < worn.tiles.size(); ++i)
    if (!painted->tiles[i]) painted->tiles[i] = worn.tiles[i];
}

RoomData room_of_terrain(Room room, const TerrainText& rows) {
  RoomData data;
  data.room = room;
  data.placed = terrain_pieces(rows);
  data.layers.push_back(terrain_tiles(rows));
  data.width = data.layers[0].columns * cell;
  data.height = data.layers[0].rows * cell;

  constexpr int feet = 46;  // the floor lies so far below a player's origin
  for (int row = 0; row < static_cast<int>(rows.size()); ++row)
    if (std::size_t column = rows[row].find('P'); column != std::string::npos) {
      Placed player;
      player.object = 1;
      player.kind = &obj_player1::kind;
      player.kind_name = player.kind->name;
      player.x = static_cast<double>(column) * cell + cell / 2;
      player.y = (row + 1) * cell - feet;
      data.placed.push_back(player);
    }
  return data;
}
