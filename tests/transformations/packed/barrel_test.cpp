#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABarrelTipsOverAndHopsWhenAttackAndJumpArePressedTogether) {
  give(s, "barrel");
  EXPECT_EQ(seen(s.play("jump+attack").player(), standing_y), "barrelslide, speed 7, pose barrelslipnslide, 9 up");
}

}  // namespace
