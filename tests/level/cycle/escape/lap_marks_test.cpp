#include "level/cycle/escape/lap_marks.h"

#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/run/rank.h"
#include "tests/level/cycle/escape/lap_level.h"

namespace {

using LapMarks = LapLevel;

TEST_F(LapMarks, AreNeverReplacedByLesserOnes) {
  // The save keeps 1 for a third lap, 2 for a fourth, and 3 and 4 for the same with rank P. Any fourth lap beats a
  // third with rank P. A fifth lap is 1, or 2 with rank P, in a record of its own.
  const struct {
    int stored;
    int lap;
    const char* rank;
    int mark, fifth_lap = 0;
  } cases[] = {{.stored = 0, .lap = 2, .rank = "p", .mark = 0},
               {.stored = 0, .lap = 3, .rank = "a", .mark = 1},
               {.stored = 1, .lap = 3, .rank = "p", .mark = 3},
               {.stored = 3, .lap = 4, .rank = "d", .mark = 2},
               {.stored = 2, .lap = 3, .rank = "p", .mark = 2},
               {.stored = 4, .lap = 4, .rank = "s", .mark = 4},
               {.stored = 0, .lap = 5, .rank = "s", .mark = 2, .fifth_lap = 1},
               {.stored = 2, .lap = 5, .rank = "p", .mark = 4, .fifth_lap = 2},
               {.stored = 99, .lap = 3, .rank = "c", .mark = 1}};  // a damaged save
  for (const auto& row : cases) {
    SCOPED_TRACE(testing::Message() << "lap " << row.lap << " with rank " << row.rank << ", after mark " << row.stored);
    save() = {};
    save().set("LHRank", "ruin", row.stored);
    global.laps = row.lap - 1;  // it counts portals
    global.rank = row.rank;
    save_lap_result("ruin");
    EXPECT_EQ(save().whole("LHRank", "ruin"), row.mark);
    EXPECT_EQ(save().whole("LHLap5", "ruin"), row.fifth_lap);
  }
}

TEST_F(LapMarks, InAllLevelsGiveAchievements) {
  const auto has = [](const char* achievement) { return save().flag("achievements", achievement); };
  global.laps = 4;  // portals: this is the fifth lap
  global.rank = "s";
  for (const char* level : tower_levels) {
    EXPECT_FALSE(has("lapmasterach")) << "before " << level;
    EXPECT_FALSE(has("lap4lapranks5")) << "before " << level;
    save_lap_result(level);
  }
  EXPECT_TRUE(has("lapmasterach"));
  EXPECT_TRUE(has("lap4lapranks5"));
}

TEST_F(LapMarks, AreSavedWithTheRank) {
  be_on_lap(3);
  scr_do_rank();
  EXPECT_EQ(save().whole("LHRank", "ruin"), 1);
  EXPECT_FALSE(exists<obj_lapghost>()) << "the rank should end the chase";
}

}  // namespace
