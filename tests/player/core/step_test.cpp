#include "tests/stage.h"

TEST(Step, JumpRisesAboveFourBlocks) {
  Stage s({"..........",
           "..........",
           "..........",
           "..........",
           "..........",
           "..........",
           "P.........",
           "##########"});
  const double floor = s.run(3).player().y;
  double top = floor;
  s.tap(Key::jump).hold(Key::jump);
  for (int i = 0; i < 60; ++i) top = std::min<double>(top, s.run(1).player().y);
  EXPECT_EQ(floor - top, 132);
  EXPECT_EQ(s.player().y, floor);
  EXPECT_EQ(s.player().vsp, s.player().grav);
}
