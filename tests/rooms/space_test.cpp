// What the airline's runs (rooms/space/) do not show.

#include "global.h"
#include "tests/stage.h"
#include "tools/rooms/runs.h"

TEST(Space, TheJarsNeckIsClimbedOnAThirdLapByEitherRules) {
  for (int rules : {0, 1}) {
    const Stage tidies_up(TerrainText{"#"});
    const PlayedRun run = run_named("space", "third");
    // The run begins a game of its own, so the rules are set from within it. The comma expression
    // sets them and still returns true.
    const auto legs = play_run(run, [&](const RunLine&) { return global.quorvex = rules, true; });
    EXPECT_EQ(legs.back().fault, "") << "rules " << rules;
    // Laps are counted from 0, so 2 is the third.
    EXPECT_EQ(legs.back().laps, 2);
  }
}
