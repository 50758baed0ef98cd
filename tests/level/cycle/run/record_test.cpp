/*
 * Checks how the result of a run is merged into the save, and how a damaged save is read. The
 * first test plays a good run and then a bad one on the same save: bests must stay, toppins must
 * pay once, and counts must add up. The second replaces the save's text and reads it through the
 * gate in the hub and through read_record.
 */
#include "level/cycle/run/record.h"

#include "level/cycle/hub/money.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct Records : testing::Test, SmallTower {};

TEST_F(Records, AWorseRunLowersNoRecordAndAToppinPaysOnce) {
  const struct {
    int score, secrets;
    bool treasure = false, sausage = false;
    // The first run brings two new toppins at 10 dollars each, which makes 20. The second brings
    // one that is saved already, so it pays 0.
    int pay = 0;  // dollars, for toppins that the save did not have yet
  } runs[] = {{.score = 9000, .secrets = 4, .treasure = true, .sausage = true, .pay = 20},
              {.score = 100, .secrets = 1}};
  constexpr int enemies = 7, hits = 2;  // in each run
  for (const auto& run : runs) {
    SCOPED_TRACE(testing::Message() << "a run of " << run.score << " points");
    enter_level();
    global.collect = run.score;
    global.secretfound = run.secrets;
    global.treasure = run.treasure;
    global.shroomfollow = true;  // in both runs, but it pays only in the first
    global.sausagefollow = run.sausage;
    global.enemykilled = enemies;
    global.player_damage = hits;
    leave_by_exit();
    back_from_rank();
    EXPECT_EQ(global.pigtotal_add, run.pay);
    const LevelRecord record = read_record("entrance");
    // Compared with the first run in both rounds: 100 points must not replace 9000.
    EXPECT_EQ(record.score, runs[0].score);
    EXPECT_EQ(record.rank, rank_number("a"));
    EXPECT_EQ(saved.whole("Secret", "entrance"), 3) << "a level has only three secrets";
    EXPECT_TRUE(record.treasure);
    EXPECT_EQ(global.pigtotal, runs[0].pay);
  }
  EXPECT_EQ(saved.whole("Attempts", "entrance"), 2);
  EXPECT_EQ(saved.whole("Game", "enemies"), 2 * enemies);
  EXPECT_EQ(saved.whole("Game", "damage"), 2 * hits);
}

TEST_F(Records, ImpossibleValuesInTheSaveAreReadAsPossibleOnesAndStayThere) {
  saved = Ini(R"(
[Highscore]
entrance="-5"
ruin="1e300"
[Ranks]
entrance="zz"
[Secret]
entrance="77"
[Toppin]
entrance1="9"
entrance2="yes"
entrance3="1"
[LHRank]
entrance="12"
[LHLap5]
entrance="-1"
[w1radav]
reduction="-40"
)");
  // Kept to show that reading puts no corrected values back into the save.
  const std::string before = saved.text();
  visit(hub);
  const LevelRecord& record = s.find<obj_startgate>().record;
  EXPECT_EQ(record.score, 0);
  EXPECT_EQ(record.rank, rank_number("d"));
  EXPECT_EQ(record.secrets, 3);
  EXPECT_EQ(record.lap_badge, 0);
  // Taken as it stands, a reduction of -40 would turn the 10 dollars into 50.
  EXPECT_EQ(spare_money(), 10) << "only the third toppin should count, and nothing as spent";
  // A number too large for a score must not turn negative or zero when it is converted.
  EXPECT_GT(read_record("ruin").score, 0);
  // No rank is saved for this level, which differs from the unreadable "zz" above, read as a d.
  EXPECT_EQ(read_record("ruin").rank, no_rank);
  EXPECT_EQ(saved.text(), before);
}

}  // namespace
