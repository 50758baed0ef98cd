/*
 * Checks that a jump soon after the start leaves the player surfing, and that a later one sets him
 * running.
 */
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, AGraveCannotBeLeftAtOnce) {
  give(s, "grave");
  constexpr int surfs = states::trashroll, runs_on = states::mach2;
  EXPECT_EQ(s.play("none*10 jump none*20").player().state, surfs) << "the first jump should come too soon";
  EXPECT_EQ(s.play("none*20 jump").player().state, runs_on);
}

}  // namespace
