#include "tests/stage.h"

namespace {

const TerrainText room_with_a_wall{"...........#", "...........#", "P..........#", "############"};

TEST(KeyScript, AStepEndsAsSoonAsThePlayerIsThere) {
  Stage s(room_with_a_wall);
  const double floor = s.player().y;
  constexpr double walking_speed = 8;  // pixels a frame
  s.play("right>200");
  EXPECT_GE(s.player().x, 200);
  EXPECT_LE(s.player().x, 200 + walking_speed);
  s.play("jump^0");
  EXPECT_LE(s.player().y, 0);
  s.play("none?ground");
  EXPECT_EQ(s.player().y, floor);
}

TEST(KeyScript, AStepThatWaitsInVainTellsWhere) {
  Stage s(room_with_a_wall);
  try {
    s.play("right>400");
    FAIL() << "the player went through the wall";
  } catch (const std::runtime_error& error) {
    EXPECT_STREQ(error.what(), "right>400 waits in vain in stage at 336,50: normal");
  }
}

}  // namespace
