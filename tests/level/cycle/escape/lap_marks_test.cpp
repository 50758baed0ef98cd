/*
 * Checks how the result of a lap becomes a mark in the save. `save_lap_result()` reads the lap
 * from `global.laps` and the rank from `global.rank`, and compares them with the mark stored for
 * the level. The tests set these by hand, apart from the last, which plays a lap and lets
 * `scr_do_rank()` do the saving.
 */
#include "level/cycle/escape/lap_marks.h"

#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/run/rank.h"
#include "tests/level/cycle/escape/lap_level.h"

namespace {

// The marks as the save keeps them. Those of the fifth lap have a record of their own.
struct LapMarks : LapLevel {
  // Numbered from 0 to 4 in rising worth. The save holds these numbers, so their order must stay.
  enum { no_mark, third, fourth, third_with_p, fourth_with_p };
  enum { no_fifth, fifth, fifth_with_p };
};

TEST_F(LapMarks, AreNeverReplacedByLesserOnes) {
  // Any fourth lap beats a third with rank P.
  const struct {
    // A fifth lap fills both records. With rank S on an empty save it gives `fourth` (2) here and
    // `fifth` (1) in its own record.
    int stored;
    int lap;
    const char* rank;
    int mark, fifth_lap = no_fifth;
  } cases[] = {{.stored = no_mark, .lap = 2, .rank = "p", .mark = no_mark},
               {.stored = no_mark, .lap = 3, .rank = "a", .mark = third},
               {.stored = third, .lap = 3, .rank = "p", .mark = third_with_p},
               {.stored = third_with_p, .lap = 4, .rank = "d", .mark = fourth},
               {.stored = fourth, .lap = 3, .rank = "p", .mark = fourth},
               {.stored = fourth_with_p, .lap = 4, .rank = "s", .mark = fourth_with_p},
               {.stored = no_mark, .lap = 5, .rank = "s", .mark = fourth, .fifth_lap = fifth},
               {.stored = fourth, .lap = 5, .rank = "p", .mark = fourth_with_p, .fifth_lap = fifth_with_p},
               {.stored = 99, .lap = 3, .rank = "c", .mark = third}};  // a damaged save
  for (const auto& row : cases) {
    SCOPED_TRACE(testing::Message() << "lap " << row.lap << " with rank " << row.rank << ", after mark " << row.stored);
    // Empties the save, so that the fifth lap's mark from one row is not read in the next.
    save() = {};
    save().set("LHRank", "ruin", row.stored);
    global.laps = row.lap - 1;  // it counts portals
    global.rank = row.rank;
    save_lap_result("ruin");
    // The damaged 99 is larger than any real mark. Compared as it stands, it would block every
    // later result.
    EXPECT_EQ(save().whole("LHRank", "ruin"), row.mark);
    EXPECT_EQ(save().whole("LHLap5", "ruin"), row.fifth_lap);
  }
}

TEST_F(LapMarks, InAllLevelsGiveAchievements) {
  const auto has = [](const char* achievement) { return save().flag("achievements", achievement); };
  global.laps = 4;  // portals: this is the fifth lap
  global.rank = "s";
  for (const char* level : tower_levels) {
    // Checked before each level is saved, so the achievements must not come until the last one is
    // done.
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
  EXPECT_EQ(save().whole("LHRank", "ruin"), third);
  EXPECT_FALSE(exists<obj_lapghost>()) << "the rank should end the chase";
}

}  // namespace
