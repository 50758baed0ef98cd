#include "presentation/hud/pumpkins.h"

#include "global.h"
#include "tests/stage.h"

struct Pumpkins : testing::Test {
  Stage stage{{"P...", "####"}};
  Pumpkins() {
    stage.enter("trickytreat_2");
    make<obj_pumpkincounter>();
  }
};

// A lap has 10 pumpkins. Each rank but the best needs a number of them: 3, 6, 10 and 15. The best one needs all of two
// laps.
TEST_F(Pumpkins, OfAllLapsCountForTheRank) {
  auto& counter = stage.find<obj_pumpkincounter>();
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
    global.lap_pumpkins = row.of_earlier_laps;
    counter.counter = row.left;
    stage.run(1);
    EXPECT_EQ(counter.rank, row.rank) << row.left << " left, " << row.of_earlier_laps << " of earlier laps";
  }
}

TEST_F(Pumpkins, TheirCounterLeavesWithTheLevel) {
  stage.enter("tower_1");
  EXPECT_FALSE(exists<obj_pumpkincounter>());
}
