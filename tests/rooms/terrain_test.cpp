/*
 * Checks how rows of characters become a room: first the solids, platforms and slopes, then the
 * tiles and their rims, then the stones inside the ground, and last the blocks that pass for
 * ground. In the texts, # is ground, a dot is air, = is a platform, and the two slashes are
 * slopes. Two tests need a world: the one of the pieces builds a stage, and the last one enters a
 * room and empties the world itself. The others compare data alone.
 */
#include "rooms/terrain.h"

#include "level/objects/blocks/raid.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/targets.h"
#include "rooms/mass.h"
#include "tests/stage.h"

// ---- Pieces and tiles --------------------------------------------------------------------------

TEST(Terrain, IsBuiltOfFewLargePieces) {
  Stage s({"....==...",
           ".../#....",
           "//##.\\...",
           "#####.#..",
           "#####.#.."});
  // The 15 cells of # need four pieces at least: the single cell in row 1, the pair in row 2, the
  // block of five by two below it, and the column on the right.
  EXPECT_EQ(count<obj_solid>(), 4);
  EXPECT_EQ(count<obj_platform>(), 1);
  // Listed in the order in which the slopes are expected to be found: row by row, and from left to
  // right.
  const struct {
    int column, row, columns;
    int way;  // 1: rises to the right, -1: to the left
  } slopes[] = {{.column = 3, .row = 1, .columns = 1, .way = 1},
                {.column = 0, .row = 2, .columns = 2, .way = 1},
                {.column = 5, .row = 2, .columns = 1, .way = -1}};
  ASSERT_EQ(count<obj_slope>(), 3);
  for (int i = 0; i < 3; ++i) {
    const auto& slope = *nth<obj_slope>(i);
    const auto& want = slopes[i];
    const int left = want.column * cell, top = want.row * cell;
    // The box includes its last pixel, hence the - 1. The slope of two cells in column 0 ends at 2
    // * cell - 1 and has a scale_x of 2.
    EXPECT_EQ(slope.box(), (Box{left, top, left + want.columns * cell - 1, top + cell - 1})) << i;
    EXPECT_EQ(slope.scale_x, want.columns * want.way) << i;
    EXPECT_EQ(slope.scale_y, 1) << i;
  }
}

TEST(Terrain, HasTilesThatFitTheirNeighbours) {
  const auto [stones, rims] = terrain_tiles({"......",
                                             ".\\...=",
                                             "######",
                                             "###.##"});
  // Places in the tileset, which has 16 tiles a row. rooms/ground_tiles.cpp has a plan of it: a rim's column is the sum
  // of its open sides, and its row the sum of its open corners.
  constexpr int a_row = 16;
  enum { above = 1, right = 2, below = 4, left = 8, corner_below_right = 2 * a_row };
  enum { slope = 16 * a_row, lone_platform = slope + 12, rim_of_slope_with_air_behind = 24 * a_row };
  constexpr int no_tile = 0;
  // Tile numbers are one higher than places, because 0 means no tile. The cell in column 2, row 2
  // is open above (1) and at its lower right corner (32), so its rim is at place 33 and has the
  // number 34.
  const auto tile = [](int place) { return place + 1; };
  // What lies beyond the edge of the room counts as ground. That is why the cell in column 0, row
  // 3 has no rim, though nothing is drawn to its left or below it.
  const struct {
    int column, row, rim;
  } cells[] = {{.column = 0, .row = 2, .rim = tile(above)},
               {.column = 1, .row = 2, .rim = no_tile},
               {.column = 2, .row = 2, .rim = tile(above | corner_below_right)},
               {.column = 3, .row = 2, .rim = tile(above | below)},
               {.column = 0, .row = 3, .rim = no_tile},
               {.column = 2, .row = 3, .rim = tile(right)},
               {.column = 4, .row = 3, .rim = tile(left)}};
  for (const auto& [column, row, rim] : cells) EXPECT_EQ(rims.tile(column, row), rim) << column << ", " << row;
  EXPECT_EQ(stones.tile(1, 1), tile(slope) | tile_mirrored);
  EXPECT_EQ(rims.tile(1, 1), tile(rim_of_slope_with_air_behind) | tile_mirrored);
  EXPECT_EQ(stones.tile(5, 1), tile(lone_platform));
  EXPECT_EQ(stones.tile(0, 0), no_tile);
}

// ---- The inside of the ground ------------------------------------------------------------------

// Solid ground below a row of air, with a hollow in its surface
static TerrainText ground_with_a_hollow() {
  // Row 0 is the air and row 1 the surface. The hollow is one cell deep and takes columns 30 to
  // 32.
  TerrainText rows(12, std::string(40, '#'));
  rows[0] = std::string(40, '.');
  rows[1].replace(30, 3, "...");
  return rows;
}

TEST(Terrain, StonesDarkenInwards) {
  const Mass mass(ground_with_a_hollow());
  constexpr int surface = 1, far_from_the_hollow = 20;
  // Stops ten columns before the hollow, so that only the depth below the surface decides the
  // shade.
  for (int column = 0; column < far_from_the_hollow; ++column) {
    EXPECT_EQ(mass.stone(column, surface).shade, 0) << column;
    EXPECT_GT(mass.stone(column, surface + 1).shade, 0) << column;
    EXPECT_GE(mass.stone(column, surface + 5).shade, Mass::shades - 1) << column;
  }
}

TEST(Terrain, NoStoneIsHalved) {
  const TerrainText rows = ground_with_a_hollow();
  const Mass mass(rows);
  for (int row = 0; row < std::ssize(rows); ++row)
    for (int column = 0; column + 1 < std::ssize(rows[row]); ++column) {
      const Mass::Stone one = mass.stone(column, row), next = mass.stone(column + 1, row);
      // A stone of two cells is checked from its left half. One that began in column 29 of row 1
      // would fail, since the hollow starts in column 30.
      if (rows[row][column] != '#' || one.part != Mass::Stone::left) continue;
      ASSERT_EQ(rows[row][column + 1], '#') << column << ", " << row;
      ASSERT_EQ(next.part, Mass::Stone::right) << column << ", " << row;
      ASSERT_EQ(std::pair(next.shade, next.luck), std::pair(one.shade, one.luck)) << column << ", " << row;
    }
}

static std::vector<Decoration> inlays_of(const RoomData& room) {
  for (const Layer& layer : room.layers)
    if (layer.name == "Inlays") return layer.decorations;
  return {};
}

TEST(Terrain, InlaysInWallsNeverHangInTheAir) {
  int inlays = 0;
  for (const char* name : {"entrance_3", "tower_1", "course_3", "secrets"}) {
    const auto room = load_room(room_named(name));
    const TerrainText rows = terrain_text(room->terrain);
    for (const Decoration& one : inlays_of(*room)) {
      ++inlays;
      // A decoration is placed by the origin of its sprite, so the origin is taken off to get the
      // upper left corner. The steps of half a cell also find the second cell under an inlay that
      // is one cell wide but starts in the middle of a cell.
      const int left = pixel(one.x) - one.sprite->origin_x, top = pixel(one.y) - one.sprite->origin_y;
      for (int y = top; y < top + one.sprite->height; y += cell / 2)
        for (int x = left; x < left + one.sprite->width; x += cell / 2)
          ASSERT_EQ(rows.at(y / cell).at(x / cell), '#') << name << ": " << one.sprite->name;
    }
  }
  EXPECT_GT(inlays, 4);
}

// ---- Secrets that look like ground -------------------------------------------------------------

// A room of this terrain with these blocks, covered with its tiles
static RoomData tiled_room(const TerrainText& rows, std::vector<Placed> blocks = {}) {
  RoomData data;
  data.room = room_named("tower_1");
  data.terrain = terrain_layer(rows);
  data.placed = std::move(blocks);
  // Has to come last, because the tiles depend on the placed blocks as well as on the terrain.
  lay_terrain(data);
  return data;
}

static void expect_same_tiles(const RoomData& one, const RoomData& other) {
  enum { stones, rims };  // the first two layers
  for (const int layer : {stones, rims})
    EXPECT_EQ(one.layers[layer].tiles, other.layers[layer].tiles) << one.layers[layer].name;
}

TEST(Terrain, AFloorThatWillCollapseLooksLikeFloor) {
  // The two blocks fill the gap in columns 2 and 3 of the upper floor row. For the tiles they must
  // count as ground, just as if the text had # there.
  const RoomData hollow =
      tiled_room({"......", "......", "##..##", "##..##", "######"},
                 {{.object = 1, .kind = &obj_tutorialtrap::kind, .x = 2 * cell, .y = 2 * cell},
                  {.object = 2, .kind = &obj_solid_goblinraid::kind, .x = 3 * cell, .y = 2 * cell}});
  const RoomData solid = tiled_room({"......", "......", "######", "##..##", "######"});
  expect_same_tiles(hollow, solid);
}

// A chamber whose left half is a secret block
static RoomData room_with_secret_wall() {
  return tiled_room({"########", "########", "##....##", "##....##", "########", "########"},
                    {{.object = 1, .kind = &obj_secretbigblock::kind, .x = 2 * cell, .y = 2 * cell}});
}

TEST(Terrain, ASecretWallLooksLikeAWall) {
  const RoomData closed = tiled_room({"########", "########", "####..##", "####..##", "########", "########"});
  expect_same_tiles(room_with_secret_wall(), closed);
}

TEST(Terrain, AnOpenedSecretWallLeavesAHoleWithEdges) {
  const RoomData hidden = room_with_secret_wall();
  add_room(hidden);
  go_to_room(hidden.room);
  change_room_now();
  // Looks only at visible edges, so edges that are there but hidden while the block stands do not
  // count.
  auto edges = [] {  // the sides to which the edges of the hole look, in degrees
    std::vector<double> sides;
    for (auto& edge : all<obj_cutoff>())
      if (edge.visible) sides.push_back(scr_cutoff_get_angle(edge));
    return sides;
  };
  EXPECT_TRUE(edges().empty());
  destroy(*first<obj_secretbigblock>());
  constexpr double right = 0, up = 90, down = 270;
  // The wall to the left of the hole has an edge that looks right, the ceiling one that looks
  // down, and the floor one that looks up. None looks left, since the chamber goes on to the
  // right. The order of the list matters too.
  EXPECT_EQ(edges(), (std::vector<double>{right, down, up}));
  EXPECT_EQ(layer("Tiles_1").tile(2, 2), 0);
  EXPECT_NE(layer("Tiles_1").tile(1, 2), 0);
  empty_world();
}
