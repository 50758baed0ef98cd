/*
 * Plays short key scripts on a small stage. A step with a condition must end once the player meets
 * it, and must throw with its text, his place and his state if he never does.
 */
#include "tests/stage.h"

const TerrainText room_with_a_wall{"...........#", "...........#", "P..........#", "############"};

TEST(KeyScript, AStepEndsAsSoonAsThePlayerIsThere) {
  Stage stage(room_with_a_wall);
  const double floor = stage.player().y;
  constexpr double walking_speed = 8;  // pixels a frame
  stage.play("right>200");
  EXPECT_GE(stage.player().x, 200);
  // He may overshoot by at most one frame's walk, so 208 still passes.
  EXPECT_LE(stage.player().x, 200 + walking_speed);
  stage.play("jump^0");
  EXPECT_LE(stage.player().y, 0);
  stage.play("none?ground");
  EXPECT_EQ(stage.player().y, floor);
}

TEST(KeyScript, AStepThatWaitsInVainTellsWhere) {
  Stage stage(room_with_a_wall);
  try {
    stage.play("right>400");  // behind the wall, which begins at 352
    FAIL() << "the player went through the wall";
  } catch (const std::runtime_error& error) {
    EXPECT_STREQ(error.what(), "right>400 waits in vain in stage at 336,50: normal");
  }
}
