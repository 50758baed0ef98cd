#include "rooms/terrain.h"

#include "level/objects/solids.h"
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
