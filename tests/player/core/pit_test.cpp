#include "player/core/pit.h"

#include "tests/stage.h"

TEST(Pit, APlayerWhoFallsOutOfTheRoomReturnsToItsEntrance) {
  Stage stage({"............", "P...........", "############"});
  obj_player1& player = stage.player();
  const double x = player.roomstartx, y = player.roomstarty;
  player.x = 200;
  player.y = room_height() + 400;
  stage.run(1);
  EXPECT_FALSE(player.visible);
  EXPECT_EQ(count<obj_technicaldifficulty>(), 1);
  for (int frame = 0; frame < 200 && !player.visible; ++frame) stage.run(1);
  ASSERT_TRUE(player.visible);
  EXPECT_EQ(player.x, x);
  EXPECT_NEAR(player.y, y, 2);
  constexpr int static_clears = 30;  // frames
  stage.run(static_clears);
  EXPECT_FALSE(exists<obj_technicaldifficulty>());
}
