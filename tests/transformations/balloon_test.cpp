/*
 * Checks the balloon's time limit from both sides: still a balloon after 250 frames, a jump one
 * later, and the popped balloon gone after 51 more.
 */
#include "transformations/balloon.h"

#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABalloonCarriesThePlayerFor250FramesAndThenWhizzesOff) {
  give(s, "balloon");
  EXPECT_EQ(s.run(250).player().state, states::balloon);
  EXPECT_EQ(s.run(1).player().state, states::jump);
  EXPECT_TRUE(exists<obj_balloongrabbableeffect>()) << "the popped balloon should fly on alone";
  s.run(51);  // until it has shrunk to nothing
  EXPECT_FALSE(exists<obj_balloongrabbableeffect>());
}

}  // namespace
