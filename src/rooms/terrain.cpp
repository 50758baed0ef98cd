#include "rooms/terrain.h"

#include <bit>

#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secrets.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/targets.h"
#include "rooms/mass.h"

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

char letter_at(const TerrainText& rows, int column, int row) {
  if (row < 0 || row >= static_cast<int>(rows.size())) return 0;
  if (column < 0 || column >= static_cast<int>(rows[row].size())) return 0;
  return rows[row][column];
}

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

Layer empty_layer(const TerrainText& even, std::string_view name, double depth = 0) {
  Layer layer{.name = std::string(name), .depth = depth};
  layer.rows = static_cast<int>(even.size());
  layer.columns = even.empty() ? 0 : static_cast<int>(even[0].size());
  layer.tiles.resize(static_cast<std::size_t>(layer.columns) * layer.rows);
  return layer;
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
constexpr int shapes_row = 16, slope_rims_row = 17, odd_rims_row = 18, stones_row = 19, open_slopes_row = 22;

int stone_tile(const Mass& mass, int column, int row) {
  constexpr int pairs = 6, singles = 4;
  const auto [shade, part, luck] = mass.stone(column, row);
  if (shade == Mass::shades) return tile_number(0, 0);
  if (part == Mass::Stone::single) return tile_number(2 * pairs + luck % singles, stones_row + shade);
  return tile_number(luck % pairs * 2 + part, stones_row + shade);
}

int rim_tile(const TerrainText& rows, int column, int row) {
  // Outside the room, the ground goes on as its outermost cells.
  const int last_row = static_cast<int>(rows.size()) - 1, last_column = static_cast<int>(rows[0].size()) - 1;
  auto at = [&](int dx, int dy) {
    return rows[std::clamp(row + dy, 0, last_row)][std::clamp(column + dx, 0, last_column)];
  };
  auto air = [&](int dx, int dy) { return at(dx, dy) != '#' && at(dx, dy) != '/' && at(dx, dy) != '\\'; };
  const bool above = air(0, -1), right = air(1, 0) || at(1, 0) == '/', below = at(0, 1) != '#',
             left = air(-1, 0) || at(-1, 0) == '\\';
  // A cell below a slope has no corner tiles: the slope's rim covers them
  auto corner = [&](bool side, int dx, int dy) { return !side && at(0, dy) == '#' && air(dx, dy); };
  const unsigned sides = above * 1 + right * 2 + below * 4 + left * 8;
  const int corners =
      corner(right, 1, -1) * 1 + corner(right, 1, 1) * 2 + corner(left, -1, 1) * 4 + corner(left, -1, -1) * 8;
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

GroundTiles dress(const TerrainText& even, const Mass& mass) {
  GroundTiles tiles{empty_layer(even, "Tiles_1", ground_depth), empty_layer(even, "Tiles_2", ground_depth - 2)};
  for_all_but_air(even, [&](const Piece& piece, int column, int row) {
    auto wear = [&](int stone, int rim) {
      tiles.stones.set_tile(column, row, stone | turn_of(piece));
      tiles.rims.set_tile(column, row, rim | turn_of(piece));
    };
    if (piece.kind->letter == '#') return wear(stone_tile(mass, column, row), rim_tile(even, column, row));
    if (piece.kind->letter == '=') return wear(platform_tile(even, column, row), 0);
    const int part = slope_part(piece, column, row);
    auto air = [&](int dx, int dy) {
      const int c = column + dx, r = row + dy;
      const bool inside = r < static_cast<int>(even.size()) && c >= 0 && c < static_cast<int>(even[0].size());
      return inside && std::string_view("#/\\").find(even[r][c]) == std::string_view::npos;
    };
    const int open = air(0, 1) + 2 * air(piece.kind->scale_x < 0 ? -1 : 1, 0);
    wear(tile_number(part, shapes_row), tile_number(part, open ? open_slopes_row + open : slope_rims_row));
  });
  return tiles;
}

}  // namespace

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
  return dress(even, Mass(even));
}

// The tiles of rooms/terrain.tsx: ground, platform, and the parts of slopes.
constexpr int ground_brush = 1, platform_brush = 2, slope_brush = 3;

Layer terrain_layer(const TerrainText& rows) {
  Layer layer = empty_layer(evened(rows), "terrain");
  layer.tileset = layer.name;
  for_all_but_air(rows, [&](const Piece& piece, int column, int row) {
    const int brush = piece.kind->letter == '#'   ? ground_brush
                      : piece.kind->letter == '=' ? platform_brush
                                                  : slope_brush + slope_part(piece, column, row);
    layer.set_tile(column, row, brush | turn_of(piece));
  });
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

// ---- Secret blocks, and the covers of hidden places --------------------------------------------

static bool is_large(const Placed& block) {
  return block.kind->is(obj_secretbigblock::kind) || block.kind->is(obj_secretmetalblock::kind);
}
static bool passes_for_ground(const Placed& block) {
  return is_large(block) || block.kind->is(SecretBlock::kind) || block.kind->is(obj_tutorialtrap::kind) ||
         block.kind->is(obj_solid_goblinraid::kind);
}

// The cells that a block covers.
static Box cells_of(const Placed& block) {
  const int side = is_large(block) ? 2 : 1;
  const int column = pixel(block.x / cell), row = pixel(block.y / cell);
  return {column, row, column + std::max(pixel(side * block.scale_x), 1) - 1,
          row + std::max(pixel(side * block.scale_y), 1) - 1};
}

// Adds the ragged edges that the ground around a secret block shows once the block has gone.
static void lay_edges(const TerrainText& rows, const Placed& block, std::vector<Placed>& edges) {
  const Box cells = cells_of(block);
  const bool small = !is_large(block);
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

// The terrain with secret blocks filled in, so that they look like the ground around them.
static TerrainText cover_secrets(TerrainText rows, const std::vector<Placed>& placed, std::vector<Placed>& edges) {
  const TerrainText ground = rows;
  for (const Placed& block : placed) {
    if (!block.kind || !passes_for_ground(block)) continue;
    fill(rows, cells_of(block));
    lay_edges(ground, block, edges);
  }
  return rows;
}

// The cells that covers hide. None, if the covers' tiles were painted by hand.
static std::vector<Box> hollows_of(const RoomData& room) {
  std::vector<Box> hollows;
  auto painted = [](const Layer& one) { return one.name.starts_with(cover_stones); };
  if (std::any_of(room.layers.begin(), room.layers.end(), painted)) return hollows;
  for (const Placed& cover : room.placed)
    if (cover.kind == &obj_secrettile::kind) hollows.push_back(cells_of(cover));
  return hollows;
}

// The tiles of the covers: those that the ground has with the hollows `filled`. A secret block beside a hollow gets
// them in `worn` instead, since the block may be broken while the cover is still there.
static GroundTiles cover(const std::vector<Box>& hollows, const TerrainText& ground, const TerrainText& walled,
                         const GroundTiles& filled, GroundTiles& worn) {
  GroundTiles covers{empty_layer(ground, cover_stones, ground_depth), empty_layer(ground, cover_rims, ground_depth)};
  for (const Box& hollow : hollows)
    for (int row = hollow.top - 1; row <= hollow.bottom + 1; ++row)
      for (int column = hollow.left - 1; column <= hollow.right + 1; ++column) {
        const bool secret_block = letter_at(ground, column, row) != letter_at(walled, column, row);
        GroundTiles& wearer = secret_block && !hollow.holds(column, row) ? worn : covers;
        wearer.stones.set_tile(column, row, filled.stones.tile(column, row));
        wearer.rims.set_tile(column, row, filled.rims.tile(column, row));
      }
  return covers;
}

// Lays tiles into the cells that were not painted by hand.
static void lay_tiles(RoomData& room, Layer worn) {
  worn.tileset = room.theme;
  auto painted =
      std::find_if(room.layers.begin(), room.layers.end(), [&](Layer& one) { return one.name == worn.name; });
  if (painted == room.layers.end()) return room.layers.push_back(std::move(worn));
  if (painted->tiles.size() != worn.tiles.size() || (!painted->tileset.empty() && painted->tileset != worn.tileset))
    throw RoomError("the layer " + worn.name + " has to be painted with the tileset \"" + worn.tileset + "\"");
  painted->tileset = worn.tileset;
  for (std::size_t i = 0; i < worn.tiles.size(); ++i)
    if (!painted->tiles[i]) painted->tiles[i] = worn.tiles[i];
}

static void lay_tiles(RoomData& room, GroundTiles worn) {
  lay_tiles(room, std::move(worn.stones));
  lay_tiles(room, std::move(worn.rims));
}

// Chooses the stones as if there were no hollows: a lighter stone would give a secret away.
static void dress_room(RoomData& room, const TerrainText& ground, const TerrainText& walled) {
  const std::vector<Box> hollows = hollows_of(room);
  TerrainText filled = walled;
  for (const Box& hollow : hollows) fill(filled, hollow);
  const Mass mass(filled);
  GroundTiles worn = dress(walled, mass);
  if (!hollows.empty()) lay_tiles(room, cover(hollows, ground, walled, dress(filled, mass), worn));
  lay_tiles(room, std::move(worn));

  Layer inlays{.name = "Inlays", .depth = ground_depth - 1, .tint = {160, 152, 168}};  // darkened: inlays lie deep
  inlays.decorations = (filled == ground ? mass : Mass(ground)).inlays(room);
  if (!inlays.decorations.empty()) room.layers.push_back(std::move(inlays));
}

void lay_terrain(RoomData& room) {
  const TerrainText rows = terrain_text(room.terrain);
  std::vector<Placed> placed = terrain_pieces(rows), edges;
  dress_room(room, rows, cover_secrets(rows, room.placed, edges));
  for (Placed& edge : edges) {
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
  lay_tiles(data, terrain_tiles(rows));
  data.width = data.layers[0].columns * cell;
  data.height = data.layers[0].rows * cell;

  constexpr int feet = 46;  // pixels from the player's origin down to the floor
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
