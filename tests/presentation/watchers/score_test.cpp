/*
 * Follows points from the end of a combo to the number on the screen, and checks ranks and the
 * cost of time during the escape. The real score, global.collect, gets a combo's points at once,
 * while camera.lastcollect catches up as the icons in global.collect_list land. Tests therefore
 * run frames between changing the globals and reading the camera.
 */
#include "global.h"
#include "presentation/camera.h"
#include "presentation/hud/popups.h"
#include "tests/stage.h"

namespace {

struct ScoreTest : testing::Test {
  Stage stage{{"................................................",
               "...............................................P",
               "################################################"},
              "farm"};  // the level
  obj_camera& camera = stage.find<obj_camera>();

  ScoreTest() {
    global.srank = 8000;
    global.arank = 4000;
    global.brank = 2000;
    global.crank = 1000;
  }

  // Ends a combo of 12 hits as the player's step does when its time is up.
  void end_combo(int points) {
    // One frame runs with the combo alive, so that the stage has seen it before the counters drop
    // to 0.
    global.combo = 12;
    global.combotime = 60;
    stage.run(1);
    global.collect += points;
    global.comboscore = points;
    global.savedcombo = 12;
    global.combo = 0;
    global.combotime = 0;
  }
  // Plays until the last icon has landed, and returns the frames that it took.
  int wait_for_icons() {
    // Both conditions are needed: icons can still be flying when the object that sends them has
    // gone, and the list can be empty before it has sent one.
    return run_until(stage, [] { return !exists<obj_comboend>() && global.collect_list.empty(); });
  }
};

TEST_F(ScoreTest, TheNumberRisesAsIconsLandAndEndsAtTheRealScore) {
  global.collect = 500;
  stage.run(1);
  EXPECT_EQ(camera.lastcollect, 500);
  end_combo(1234);
  stage.run(1);
  EXPECT_EQ(camera.lastcollect, 500);
  // Some 50 icons leave, one in every second frame.
  constexpr int played = 50, last_icon_leaves = 2 * 50, flight = 50;  // frames
  stage.run(played);
  EXPECT_GT(camera.lastcollect, 500);
  EXPECT_LT(camera.lastcollect, 1734);
  // 2 * 50 + 50 - 50 leaves about 100 frames; the margin of 30 is there because the number of
  // icons is only roughly known.
  EXPECT_NEAR(wait_for_icons(), last_icon_leaves + flight - played, 30);
  stage.run(1);
  EXPECT_EQ(camera.lastcollect, 1734);
}

TEST_F(ScoreTest, ACombosPointsSurviveTheNextCombosEndAndAChangeOfRoom) {
  end_combo(1000);
  stage.run(30);  // the first points are still on their way
  end_combo(300);
  stage.run(1);
  // Both combos share one object, which has to pay out 1000 + 300 points.
  EXPECT_EQ(count<obj_comboend>(), 1);
  stage.enter("next");
  EXPECT_FALSE(global.collect_list.empty());
  wait_for_icons();
  stage.run(1);
  EXPECT_EQ(camera.lastcollect, 1300);
}

TEST_F(ScoreTest, AFinishedCombosBillMovesDownForTheNextCombo) {
  end_combo(5000);
  stage.run(2);
  const auto& bill = stage.find<obj_comboend>();
  const double at_first = bill.y;
  global.combo = 1;
  global.combotime = 60;
  stage.run(5);
  constexpr double place_below = 100;  // pixels
  // 50 pixels in 5 frames are 10 a frame. Ten more frames at that speed would lead to 150, so the
  // next check shows that the bill stops at 100.
  EXPECT_EQ(bill.y, at_first + place_below / 2);
  stage.run(10);
  EXPECT_EQ(bill.y, at_first + place_below) << "the bill should stop below the next combo's";
}

TEST_F(ScoreTest, TheRankShowsFromItsFirstPointOn) {
  enum Rank { d, c, b, a, s, p };
  // The values lie on both sides of the limits set in the fixture. The enum's order matters, as
  // its numbers are compared with previousrank.
  struct { int points, rank; } const cases[] = {{999, d}, {1000, c}, {2000, b}, {3999, b}, {4000, a}, {8000, s}};
  for (const auto& [points, rank] : cases) {
    global.collect = points;
    stage.run(1);
    EXPECT_EQ(camera.previousrank, rank) << points;
  }
  // The score is still 8000 from the last row, so rank P is tested on top of enough points for S.
  global.lap = global.treasure = global.prank_enemykilled = true;
  global.secretfound = 3;
  stage.run(1);
  EXPECT_EQ(camera.previousrank, p);
}

TEST_F(ScoreTest, EachSecondOfPizzaTimeCostsFivePoints) {
  global.panic = true;
  global.collect = 12;
  global.minutes = 1;
  global.seconds = 1;
  // The alarm goes off after 60 frames, and then once a second: 12 becomes 7, then 2, and the
  // third time takes nothing. The clock still loses all three seconds, from 61 to 58.
  camera.alarms[obj_camera::clock] = 60;
  stage.run(60);
  EXPECT_EQ(global.collect, 7);
  EXPECT_EQ(count<obj_negativenumber>(), 1);
  stage.run(120);
  EXPECT_EQ(global.collect, 2) << "the last second should cost nothing: there are not 5 points left";
  EXPECT_EQ(global.minutes * 60 + global.seconds, 58);
}

}  // namespace
