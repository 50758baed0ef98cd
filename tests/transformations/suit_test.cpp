/*
 * The suit still holds after 180 frames and is gone one later; 100 points have become 40 by then,
 * and 25 have stopped at 0.
 */
#include "global.h"
#include "tests/player/moveset/plays.h"

TEST(Suit, CostsSixtyPointsAtMostAndFallsApart) {
  for (const auto& [points_before, points_after] : {std::pair{100, 40}, {25, 0}}) {
    Stage s(plain);
    s.run(3).player().state = states::animatronic;
    global.collect = points_before;
    SCOPED_TRACE(points_before);
    EXPECT_EQ(s.run(180).player().state, states::animatronic);
    EXPECT_EQ(s.run(1).player().state, states::normal);
    EXPECT_EQ(global.collect, points_after);
  }
}
