#include "presentation/hud/pumpkins.h"

#include "global.h"
#include "tests/stage.h"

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
  struct { int left, of_earlier_laps, rank; } const first_lap[] = {{8, 0, 0}, {6, 0, 1}, {4, 0, 2}, {0, 0, 3}};
  for (const auto& row : first_lap) EXPECT_EQ(rank_for(row.left, row.of_earlier_laps), row.rank) << row.left;
  global.laps = 1;
  struct { int left, of_earlier_laps, rank; } const second_lap[] = {{4, 9, 4}, {0, 9, 4}, {1, 10, 4}, {0, 10, 5}};
  for (const auto& row : second_lap)
    EXPECT_EQ(rank_for(row.left, row.of_earlier_laps), row.rank) << row.left << " left, " << row.of_earlier_laps;
  stage.enter("tower_1");
  EXPECT_FALSE(exists<obj_pumpkincounter>());
}
