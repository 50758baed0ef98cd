// Checks of the war that its played runs (rooms/war/) do not make

#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "menus/achievements/achievements.h"
#include "tests/stage.h"
#include "tools/rooms/runs.h"

TEST(War, APerfectRunEndsItsLapWithHalfAMinuteLeft) {
  Stage s{TerrainText{"#"}};
  const PlayedRun run = run_named("war", "perfect");
  play_run(run, [&](const RunLine& line) { return &line != &run.lines.back(); });
  ASSERT_TRUE(current_room().name() == run.lines.back().room && global.laps == 1);
  const std::string& keys = run.lines.back().keys;
  s.play(keys.substr(0, keys.find("up@rank_room")));
  EXPECT_GE(s.find<obj_wartimer>().seconds_left(), 30);
}

TEST(War, AFastRunMissesNoShot) {
  Stage s{TerrainText{"#"}};
  const PlayedRun run = run_named("war", "fast");
  play_run(run, [&](const RunLine& line) { return &line != &run.lines.back(); });
  ASSERT_EQ(current_room().name(), run.lines.back().room);
  const std::string& keys = run.lines.back().keys;
  s.play(keys.substr(0, keys.find("up@rank_room")));
  for (auto& deed : s.find<obj_achievementtracker>().achievements_notify)
    if (deed.name == "war2") {
      EXPECT_EQ(deed.counter("war2_missed"), 0);
    }
}
