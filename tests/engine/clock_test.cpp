#include "engine/clock.h"

#include <gtest/gtest.h>

TEST(Clock, HitStopsAddUpAndAreTakenOnce) {
  take_held_frames();  // drops one that is left from another test
  hold(50);
  hold(100);
  EXPECT_EQ(take_held_frames(), 9) << "150 ms should be nine frames";
  EXPECT_EQ(take_held_frames(), 0);
}
