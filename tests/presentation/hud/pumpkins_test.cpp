#include "presentation/hud/pumpkins.h"

#include "global.h"
#include "tests/stage.h"

// A lap has 10 pumpkins. Each rank but the best needs a number of them: 3, 6, 10 and 15. The best one needs all of two
// laps.
TEST(Pumpkins, OfAllLapsCountForTheRank) {
  Stage stage{{"P...", "####"}};
  stage.enter("trickytreat_2");
  auto& counter = make<obj_pumpkincounter>();
  const auto rank_for = [&](int left, int of_earlier_laps) {
    counter.counter = left;
    global.lap_pumpkins = of_earlier_laps;
    stage.run(1);
    return counter.rank;
  };
  struct { int lap, left, of_earlier_laps, rank; } const cases[] = {
      {.lap = 0, .left = 8, .of_earlier_laps = 0, .rank = 0},
      {.lap = 0, .left = 6, .of_earlier_laps = 0, .rank = 1},
      {.lap = 0, .left = 4, .of_earlier_laps = 0, .rank = 2},
      {.lap = 0, .left = 0, .of_earlier_laps = 0, .rank = 3},
      {.lap = 1, .left = 4, .of_earlier_laps = 9, .rank = 4},
      {.lap = 1, .left = 0, .of_earlier_laps = 9, .rank = 4},
      {.lap = 1, .left = 1, .of_earlier_laps = 10, .rank = 4},
      {.lap = 1, .left = 0, .of_earlier_laps = 10, .rank = 5},
  };
  for (const auto& row : cases) {
    global.laps = row.lap;
    EXPECT_EQ(rank_for(row.left, row.of_earlier_laps), row.rank)
        << row.left << " left, " << row.of_earlier_laps << " of earlier laps";
  }
  stage.enter("tower_1");
  EXPECT_FALSE(exists<obj_pumpkincounter>());
}
