/*
 * Tests the random numbers with fixed seeds, so a run that passes once passes each time.
 */
#include "engine/chance.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <vector>

TEST(Chance, EverySideIsThrownEquallyOften) {
  Chance dice(5);
  std::map<int, int> thrown;
  // 6000 throws over six sides make 1000 for each side; 150 is about five standard deviations of
  // that count.
  for (int i = 0; i < 6000; ++i) ++thrown[dice.whole(-2, 3)];
  EXPECT_EQ(thrown.size(), 6u) << "both ends of the range should be thrown, too";
  for (auto [side, times] : thrown) EXPECT_NEAR(times, 1000, 150) << side;
}

TEST(Chance, ARealNumberStaysBelowTheEndOfItsRange) {
  Chance dice(5);
  for (int i = 0; i < 1000; ++i) {
    const double real = dice.real(2, 4);
    EXPECT_TRUE(real >= 2 && real < 4) << real;
  }
  // A number just below 1, added to 1, is rounded up to 2 in a double, and 2 is outside the range.
  constexpr std::uint64_t draws_highest = 0x31628af67b2131ab;  // the seed whose first number has all bits set
  EXPECT_LT(Chance(draws_highest).real(1, 2), 2);
}

TEST(Chance, ShuffledCardsAreTheSameCards) {
  std::vector<int> cards{1, 2, 3, 4, 5, 6, 7, 8}, dealt = cards;
  Chance(5).shuffle(dealt);
  EXPECT_NE(dealt, cards);
  EXPECT_TRUE(std::is_permutation(dealt.begin(), dealt.end(), cards.begin()));
}

TEST(Chance, TheSameSeedGivesTheSameNumbers) {
  Chance dice, fresh(5);
  // Moves the generator on, so that only the new seed can bring it back to the start.
  dice.whole(0, 1);
  dice.seed(5);
  for (int i = 0; i < 100; ++i) ASSERT_EQ(dice.whole(0, 1000000), fresh.whole(0, 1000000));
}
