/*
 * Checks that a single frame with both keys gives an upright barrel its slide and its hop at once.
 */
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABarrelTipsOverAndHopsWhenAttackAndJumpArePressedTogether) {
  give(s, "barrel");
  s.play("jump+attack");
  EXPECT_EQ(seen(player, standing_y), "barrelslide, speed 7, pose barrelslipnslide, 9 up");
}

}  // namespace
