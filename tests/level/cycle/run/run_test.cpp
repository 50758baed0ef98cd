/*
 * Plays the way from the gate in the tower into a level, through the pillar, out by the exit, over
 * the rank screen and back. Along the way it compares three places that hold the result: the
 * global state of the run, the save, and the record that the gate shows. Further tests cover the
 * ways that differ, such as the exit of the entrance hall and the tutorial, which can end without
 * a rank. The order of the steps matters, since the exit opens only with the escape, and points
 * and toppins must be set before the player leaves.
 */
#include "level/cycle/run/run.h"

#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/titlecard.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct LevelRun : testing::Test, SmallTower {
  void run_through_pillar() {
    // With the pillar at 1504, he runs until his x is past 1480.
    constexpr int through = pillar_x - 24;
    s.play(concat("right+attack>", through));
  }
  void run_back_and_leave() {
    // He runs back to 700, walks on until he is left of 330, just beside the exit at 304, and lets
    // go of the keys before he presses up.
    constexpr int walks_from = 700, before_exit = exit_x + 26;
    s.play(concat("left+attack<", walks_from, " left<", before_exit, " none*30 up none"));
  }
};

TEST_F(LevelRun, LeadsFromTheGateToPillarExitAndRankAndBackWithMoney) {
  const double at_gate = s.player().x;
  enter_level();
  EXPECT_EQ(global.leveltosave, "entrance");
  EXPECT_FALSE(exists<obj_pigtotal>());
  // The door at 288 is beside the exit at 304, so this press is made at the exit, while there is
  // no escape yet.
  s.play("up none*5");
  EXPECT_FALSE(exists<obj_endlevelfade>()) << "the exit should be shut until the escape";

  // More than half of the 16000 for an S, hence an A, with room for points that he collects on the
  // way.
  global.collect = 9000;
  global.cheesefollow = true;
  global.treasure = true;
  run_through_pillar();
  EXPECT_TRUE(global.panic);
  EXPECT_EQ(s.player().state, states::mach3) << "the pillar should not stop a runner";
  run_back_and_leave();
  EXPECT_FALSE(global.panic);
  EXPECT_EQ(saved.text("Ranks", "entrance"), "a");

  back_from_rank();
  EXPECT_EQ(s.player().x, at_gate);
  EXPECT_TRUE(s.player().visible);
  EXPECT_EQ(global.leveltosave, "");
  const LevelRecord& record = s.find<obj_startgate>().record;
  EXPECT_EQ(record.rank, rank_number("a"));
  EXPECT_EQ(record.toppins, (Toppins{false, true}));
  EXPECT_TRUE(record.treasure);
  EXPECT_EQ(global.pigtotal, dollars_a_toppin);
  EXPECT_EQ(global.pigtotal_add, dollars_a_toppin);
  // The sum just earned runs down to 0, while global.pigtotal keeps the money.
  s.run(60);
  EXPECT_EQ(global.pigtotal_add, 0);
}

TEST_F(LevelRun, AtFullSpeedTheExitTakesAPressOfUpButNotAHeldKey) {
  enter_level();
  run_through_pillar();
  constexpr int exit = exit_x;
  // The case that must not end the level comes first: it leaves the player in the level for the
  // next one, and no rank in the save, where a rank would stay.
  const struct {
    const char* what;
    int from;  // the x from which the key is held
    bool ends;
  } cases[] = {{.what = "held since before the exit", .from = exit + 146, .ends = false},
               {.what = "pressed at the exit", .from = exit + 76, .ends = true}};
  for (const auto& c : cases) {
    constexpr int run_up_begins = 1300;
    // The way to the right gives him room to reach full speed. Then up goes down at 450, well
    // before the exit at 304, or at 380, close to it, and is held past the exit.
    s.play(concat("right>", run_up_begins, " left+attack<", c.from, " left+up+attack*80 none*60"));
    EXPECT_EQ(saved.has("Ranks", "entrance"), c.ends) << c.what;
  }
}

TEST_F(LevelRun, TheResultIsOnTheDiskBeforeTheRankScreen) {
  savesystem().slot = global.currentsavefile = 2;
  enter_level();
  global.collect = 5000;
  global.secretfound = 2;
  global.tomatofollow = true;
  leave_by_exit();
  files::finish();
  // The old room must still be current, or the file would not show that the result was written
  // before the change to the rank screen.
  ASSERT_EQ(current_room(), level);
  const Ini file(files::read(files::save_folder() / "saves/saveData2.ini").text);
  EXPECT_EQ(file.whole("Highscore", "entrance"), 5000);
  EXPECT_EQ(file.whole("Secret", "entrance"), 2);
  EXPECT_TRUE(file.flag("Toppin", "entrance3"));
}

TEST_F(LevelRun, AGateNeedsThePlayerOnTheGroundAndShowsOneTitleCard) {
  // Presses up in the air, and then leaves enough time for a wrongly accepted entry to show.
  s.play("jump*8 up none?ground none*80");
  EXPECT_EQ(s.player().state, states::normal);
  int most_cards = 0;
  for (int i = 0; i < 40; ++i) {
    s.play("up none");
    // Looks after each press, because a second card could be gone again by the end.
    most_cards = std::max(most_cards, count<obj_titlecard>());
  }
  EXPECT_EQ(most_cards, 1);
}

TEST_F(LevelRun, NothingFromTheTowerCountsInTheLevel) {
  global.combo = 5;
  // So short that the combo would run out while the gate's entry and the title card are shown.
  global.combotime = 3;
  global.comboscore = 60;
  global.collect = 60;
  global.fill = 0;
  global.saveroom.add(Id(7));
  s.play("up none*100");
  EXPECT_FALSE(secretmanager().init) << "the first room should register its secrets' rules";
  s.play("none@trial_1");
  EXPECT_FALSE(global.combodropped) << "the tower's combo should not end in the level";
  EXPECT_EQ(global.collect, 0) << "its points should not count";
  EXPECT_EQ(global.fill, RunSetting().fill) << "the time of the last escape should be forgotten";
  EXPECT_EQ(global.levelattempts, 1);
  EXPECT_TRUE(global.saveroom.empty()) << "everything should be there again";
}

TEST_F(LevelRun, TheExitOfTheEntranceHallEndsOnlyTheWayOutOfTheTower) {
  const Room hall = lay("tower_entrancehall", {door_a, {"obj_exitgate", 304, 96}});
  lay("Endingroom", {door_a});
  const int least_score = 1;  // even without points, the score says that the player has been out
  // The last case saves a rank, which would stay in the save, so the cases without one have to
  // come before it.
  const struct {
    std::string level;
    bool exitrank = false;  // the way out of the tower ends with a rank
    const char* ends_in;
    int score = 0, kills = 0;  // as they are saved
  } cases[] = {{.level = "entrance", .ends_in = "tower_entrancehall"},
               {.level = "exit", .ends_in = "Endingroom", .score = least_score},
               {.level = "exit", .exitrank = true, .ends_in = "rank_room", .score = least_score, .kills = 7}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.ends_in);
    visit(hall);
    // The case before leaves him in the state of someone who has gone through an exit.
    s.player().state = states::normal;
    global.leveltosave = c.level;
    global.exitrank = c.exitrank;
    global.shroomfollow = true;
    global.enemykilled = 7;
    // The save adds up enemies over the cases, so only the difference belongs to this one.
    const int killed_before = saved.whole("Game", "enemies");
    leave_by_exit();
    s.run(250);
    EXPECT_EQ(current_room(), c.ends_in);
    EXPECT_EQ(saved.whole("Game", "enemies") - killed_before, c.kills);
    EXPECT_EQ(saved.has("Ranks", "exit"), c.exitrank);
    EXPECT_EQ(saved.whole("Highscore", "exit"), c.score);
  }
  // A toppin followed him in each case, but the way out of the tower has none to save.
  EXPECT_FALSE(saved.has("Toppin", "exit1"));
}

TEST_F(LevelRun, TheTutorialEndsInTheEntranceHallWithoutARank) {
  lay("tower_entrancehall", {door_a});
  // Only the name of the level changes. The gate still leads to trial_1, so the usual room serves
  // as the tutorial.
  s.find<obj_startgate>().level = "tutorial";
  s.play("up none*75");
  ASSERT_EQ(current_room(), level) << "the tutorial should have no title card";
  s.play("none?normal");
  global.laps = 1;
  leave_by_exit();
  s.play("none@tower_entrancehall none?normal");
  EXPECT_EQ(s.player().x, s.find<obj_doorA>().x + 16);
  EXPECT_TRUE(saved.flag("Tutorial", "finished"));
  EXPECT_TRUE(saved.flag("Tutorial", "beans")) << "its second lap should unlock the fifth of a level";
  EXPECT_FALSE(saved.has("Ranks", "tutorial"));
  EXPECT_EQ(spare_money(), 0);
  EXPECT_EQ(global.leveltosave, "");
}

}  // namespace
