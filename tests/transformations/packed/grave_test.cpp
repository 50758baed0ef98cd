#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, AGraveCannotBeLeftAtOnce) {
  give(s, "grave");
  EXPECT_EQ(s.play("none*10 jump none*20").player().state, states::trashroll);
  EXPECT_EQ(s.play("none*20 jump").player().state, states::mach2);
}

}  // namespace
