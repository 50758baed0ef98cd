#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABarrelWithJumpAndDashAtOnceRollsAndJumps) {
  give(s, "barrel");
  EXPECT_EQ(seen(s.play("jump+attack").player(), floor), "barrelslide 7 barrelslipnslide 9 up");
}

}  // namespace
