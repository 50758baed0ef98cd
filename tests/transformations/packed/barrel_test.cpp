#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABarrelTipsOverAndHopsWhenAttackAndJumpArePressedTogether) {
  give(s, "barrel");
  // The player's state, speed, pose and height
  EXPECT_EQ(seen(s.play("jump+attack").player(), floor), "barrelslide 7 barrelslipnslide 9 up");
}

}  // namespace
