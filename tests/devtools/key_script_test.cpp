#include "tests/stage.h"

TEST(KeyScript, AStepWaitsForAPlaceAndReportsWhereItWaitedInVain) {
  Stage s({"...........#", "...........#", "P..........#", "############"});
  s.play("right>200");
  EXPECT_NEAR(s.player().x, 204, 4);
  s.play("jump^0 none?ground");
  EXPECT_EQ(s.player().y, 50);
  try {
    s.play("right>400");
    FAIL() << "the player went through the wall";
  } catch (const std::runtime_error& error) {
    EXPECT_STREQ(error.what(), "right>400 waits in vain in stage at 336,50: normal");
  }
}
