/*
 * Drops the player far below the room and checks what follows: he is hidden behind a picture of a
 * technical difficulty, put back at the entrance and shown again, while the static clears a little
 * later.
 */
#include "player/core/technical_difficulty.h"
#include "presentation/hud/tips.h"
#include "tests/stage.h"

TEST(Pit, APlayerWhoFallsOutOfTheRoomReturnsToItsEntrance) {
  Stage stage({"............", "P...........", "############"});
  obj_player1& player = stage.player();
  const Point entrance{player.roomstartx, player.roomstarty};
  // Moved sideways as well, so that the return shows in x and not only in y.
  player.x = 200;
  player.y = room_height() + 400;  // far below the room
  stage.run(1);
  EXPECT_FALSE(player.visible);
  EXPECT_EQ(count<obj_technicaldifficulty>(), 1);
  stage.play("none?normal");
  EXPECT_TRUE(player.visible);
  EXPECT_EQ(player.x, entrance.x);
  EXPECT_NEAR(player.y, entrance.y, 2);
  constexpr int static_clears = 30;  // frames
  stage.run(static_clears);
  EXPECT_FALSE(exists<obj_technicaldifficulty>());
}

TEST(Pit, ThePictureThatFollowsAFallCoversTheTipOnTheScreen) {
  Stage stage({"............", "P...........", "############"});
  stage.player().y = room_height() + 400;  // far below the room
  obj_transfotip& tip = *create_transformation_tip("Mind the gap");
  constexpr int until_static_gives_way = 40;  // frames
  stage.run(until_static_gives_way);
  const draw::Pixels with_tip = stage.picture();
  tip.visible = false;
  // No frame runs between the two pictures, so the tip is the only thing that differs. Equal
  // pixels mean that none of it was to be seen.
  EXPECT_TRUE(with_tip.rows == stage.picture().rows);
}
