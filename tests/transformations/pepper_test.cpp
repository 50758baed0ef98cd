#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, AHurtPlayerIsSafeForASecondAfterHisFlightWithAPepper) {
  give(s, "pepper");
  player.hurted = true;
  s.play("none?normal none*50");
  EXPECT_TRUE(player.hurted);
  EXPECT_FALSE(s.run(15).player().hurted);
}

}  // namespace
