/*
 * Checks how sums of fractions are compared with a limit, and how a place between two pixels
 * becomes a whole one.
 */
#include "engine/numbers.h"

#include <gtest/gtest.h>

#include <limits>
#include <map>

TEST(Numbers, SumsOfTenthsReachTheirLimit) {
  double value = 0;
  for (int i = 0; i < 10; ++i) value += 0.1;
  // In floating point, ten times 0.1 adds up to slightly less than 1, so a plain `>=` would miss
  // the limit.
  ASSERT_LT(value, 1);
  EXPECT_TRUE(reached(value, 1));
  for (int i = 0; i < 10; ++i) value -= 0.1;
  EXPECT_TRUE(sunk_to(value, 0));
  EXPECT_FALSE(reached(0.9999, 1) || sunk_to(0.0001, 0));
}

TEST(Numbers, AMoveThatEndsBetweenTwoPixelsRoundsForward) {
  EXPECT_EQ(landing(2.5, 1), 3);
  EXPECT_EQ(landing(2.5, -1), 2);
  EXPECT_EQ(landing(-2.5, 1), -2);
  EXPECT_EQ(landing(-2.5, -1), -3);
  // The direction decides only exact halves; other places go to the nearest pixel.
  EXPECT_EQ(landing(2.4, -1), 2);
  EXPECT_EQ(landing(2.6, -1), 3);
}

TEST(Numbers, PlacesAreRoundedToTheNearestPixel) {
  const double huge = std::numeric_limits<double>::infinity();
  for (auto [place, expected] : std::map<double, int>{{-1.51, -2}, {-1.5, -1}, {-0.5, 0}, {0.49, 0}, {0.5, 1}, {7, 7},
                                                      {-huge, -1000000000}, {huge, 1000000000}})
    EXPECT_EQ(pixel(place), expected) << place;
  // Converting NaN to an integer without a check is undefined in C++.
  pixel(std::numeric_limits<double>::quiet_NaN());  // any result will do, as long as it does not crash
}
