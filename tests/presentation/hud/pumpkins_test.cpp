/*
 * Sets the pumpkins of earlier laps and of the present one, runs a frame and reads the rank that
 * the counter works out. Also checks that the counter does not outlive its level.
 */
#include "presentation/hud/pumpkins.h"

#include "global.h"
#include "tests/stage.h"

struct Pumpkins : testing::Test {
  Stage stage{{"P...", "####"}};
  // The counter is made after the change of rooms, since entering another room can remove it.
  Pumpkins() {
    stage.enter("trickytreat_2");
    make<obj_pumpkincounter>();
  }
};

// A lap has 10 pumpkins. The ranks above the lowest need 3, 6, 10 and 15 of them, and the best one all of two laps.
TEST_F(Pumpkins, TheRankCountsThoseOfAllLaps) {
  auto& counter = stage.find<obj_pumpkincounter>();
  struct { int earlier_laps, taken_in_them, taken_now, rank; } const cases[] = {
      {.earlier_laps = 0, .taken_in_them = 0, .taken_now = 2, .rank = 0},
      {.earlier_laps = 0, .taken_in_them = 0, .taken_now = 3, .rank = 1},
      {.earlier_laps = 0, .taken_in_them = 0, .taken_now = 6, .rank = 2},
      {.earlier_laps = 0, .taken_in_them = 0, .taken_now = 10, .rank = 3},
      {.earlier_laps = 1, .taken_in_them = 9, .taken_now = 6, .rank = 4},
      {.earlier_laps = 1, .taken_in_them = 9, .taken_now = 10, .rank = 4},
      {.earlier_laps = 1, .taken_in_them = 10, .taken_now = 9, .rank = 4},
      {.earlier_laps = 1, .taken_in_them = 10, .taken_now = 10, .rank = 5},
  };
  for (const auto& row : cases) {
    global.laps = row.earlier_laps;
    global.lap_pumpkins = row.taken_in_them;
    // The counter holds what is left, not what is taken: with 6 taken it is set to 10 - 6 = 4.
    // Together with 9 from an earlier lap that makes 15, just enough for rank 4, while 19 is still
    // one short of rank 5.
    counter.counter = obj_pumpkincounter::pumpkins_a_lap - row.taken_now;
    stage.run(1);
    EXPECT_EQ(counter.rank, row.rank) << row.taken_now << " taken, and " << row.taken_in_them << " in earlier laps";
  }
}

TEST_F(Pumpkins, TheirCounterLeavesWithTheLevel) {
  stage.enter("tower_1");
  EXPECT_FALSE(exists<obj_pumpkincounter>());
}
