#include "rooms/terrain.h"

#include "level/objects/blocks.h"
#include "tests/stage.h"

TEST(Terrain, BecomesFewLargePieces) {
  Stage s({"....==...",
           ".../#....",
           "//##.\\...",
           "#####.#..",
           "#####.#.."});
  EXPECT_EQ(count<obj_solid>(), 4);
  EXPECT_EQ(count<obj_platform>(), 1);
  struct {
    int left, top, right, bottom;
    double scale_x, scale_y;
  } slopes[] = {{96, 32, 127, 63, 1, 1}, {0, 64, 63, 95, 2, 1}, {160, 64, 191, 95, -1, 1}};
  ASSERT_EQ(count<obj_slope>(), 3);
  int i = 0;
  for (auto& slope : all<obj_slope>()) {
    const auto& want = slopes[i++];
    EXPECT_EQ(slope.box(), (Box{want.left, want.top, want.right, want.bottom}));
    EXPECT_EQ(slope.scale_x, want.scale_x);
    EXPECT_EQ(slope.scale_y, want.scale_y);
  }
}

TEST(Terrain, WearsTilesThatFitTheirNeighbours) {
  const Layer tiles = terrain_tiles({"......",
                                     ".\\...=",
                                     "######",
                                     "###.##"});
  enum { above = 1, right = 2, below = 4, left = 8, corners_above = 9 * 16, corner_below_right = 2 * 16, slopes = 16 * 16 };
  struct {
    int column, row, tile;
  } cells[] = {{0, 2, above},          {1, 2, corners_above}, {2, 2, above | corner_below_right}, {3, 2, above | below},
               {0, 3, 0},              {2, 3, right}, {4, 3, left}};
  for (auto& cell : cells)
    EXPECT_EQ(tiles.tile(cell.column, cell.row), 1 + cell.tile) << cell.column << ", " << cell.row;
  EXPECT_EQ(tiles.tile(1, 1), (1 + slopes) | tile_mirrored);
  EXPECT_EQ(tiles.tile(5, 1), 1 + slopes + 12);
  EXPECT_EQ(tiles.tile(0, 0), 0);
}

TEST(Terrain, ASecretWallLooksLikeAWallUntilItOpens) {
  auto lay = [](const TerrainText& rows, std::vector<Placed> secrets) {
    RoomData data;
    data.room = room_named("tower_1");
    data.terrain = terrain_layer(rows);
    data.placed = std::move(secrets);
    lay_terrain(data);
    return data;
  };
  Placed secret;
  secret.object = 1;
  secret.kind = &obj_secretbigblock::kind;
  secret.x = secret.y = 2 * cell;
  const RoomData hidden = lay({"########", "########", "##....##", "##....##", "########", "########"}, {secret});
  const RoomData closed = lay({"########", "########", "####..##", "####..##", "########", "########"}, {});
  EXPECT_EQ(hidden.layers[0].tiles, closed.layers[0].tiles);

  add_room(hidden);
  go_to_room(hidden.room);
  change_room_now();
  auto seen = [] {
    std::vector<double> faces;
    for (auto& edge : all<obj_cutoff>())
      if (edge.visible) faces.push_back(scr_cutoff_get_angle(edge));
    return faces;
  };
  EXPECT_TRUE(seen().empty());
  destroy(*first<obj_secretbigblock>());
  EXPECT_EQ(seen(), (std::vector<double>{0, 270, 90}));
  EXPECT_EQ(layer("Tiles_1").tile(2, 2), 0);
  EXPECT_NE(layer("Tiles_1").tile(1, 2), 0);
  empty_world();
}
