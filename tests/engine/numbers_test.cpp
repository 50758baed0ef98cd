// Numbers, time and chance, which are the same in every run.
#include "engine/numbers.h"

#include <gtest/gtest.h>

#include <limits>
#include <map>
#include <vector>

TEST(Numbers, SumsOfTenthsReachTheirLimit) {
  double value = 0;
  for (int i = 0; i < 10; ++i) value += 0.1;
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
  EXPECT_EQ(landing(2.4, -1), 2);
  EXPECT_EQ(landing(2.6, -1), 3);
}

TEST(Numbers, EveryPlaceLiesOnAPixel) {
  const double huge = std::numeric_limits<double>::infinity();
  for (auto [place, expected] : std::map<double, int>{{-1.51, -2}, {-1.5, -1}, {-0.5, 0}, {0.49, 0}, {0.5, 1}, {7, 7},
                                                      {-huge, -1000000000}, {huge, 1000000000}})
    EXPECT_EQ(pixel(place), expected) << place;
  pixel(std::numeric_limits<double>::quiet_NaN());  // any result will do, as long as it does not crash
}

TEST(Numbers, ChanceIsFairAndRepeatsItself) {
  Chance dice(5), again(5);
  std::map<int, int> thrown;
  for (int i = 0; i < 6000; ++i) ++thrown[dice.whole(-2, 3)];
  EXPECT_EQ(thrown.size(), 6u);  // both ends of the range are thrown, too
  for (auto [side, times] : thrown) EXPECT_NEAR(times, 1000, 150) << side;
  for (int i = 0; i < 1000; ++i) {
    const double real = dice.real(2, 4);
    EXPECT_TRUE(real >= 2 && real < 4);
  }
  std::vector<int> cards{1, 2, 3, 4, 5, 6, 7, 8}, dealt = cards;
  dice.shuffle(dealt);
  EXPECT_NE(dealt, cards);
  EXPECT_TRUE(std::is_permutation(dealt.begin(), dealt.end(), cards.begin()));

  dice.seed(5);
  for (int i = 0; i < 100; ++i) ASSERT_EQ(dice.whole(0, 1000000), again.whole(0, 1000000));
}

TEST(Numbers, HitStopsAddUpAndAreTakenOnce) {
  take_held_frames();
  hold(50);
  hold(100);
  EXPECT_EQ(take_held_frames(), 9);  // 150 ms
  EXPECT_EQ(take_held_frames(), 0);
}
