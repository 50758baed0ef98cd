#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "player/core/followers.h"
#include "player/core/footsteps.h"
#include "tests/stage.h"

namespace {

struct Reset : testing::Test {
  Stage stage{{"............", "...P........", "############"}, "farm"};
  obj_player1& player = stage.player();
  static constexpr int unused_alarm = 2;  // a reset leaves it alone
  static constexpr double time_left = 40, full_time = 500;  // of pizza time
  static constexpr double start_x = 70;                     // of the level's door in the hub
  Reset() {
    global.collect = 500;
    global.laps = 2;
    global.fill = time_left;
    global.hats = 3;
    global.saveroom.add(player.id());
    global.lap4rooms.push_back(current_room());
    make<obj_skorvexe>();           // a chaser
    make<obj_beachsandparticle>();  // two kinds of Footsteps
    make<obj_planetparticle>();
    make<obj_followcharacter>();
    player.backtohubstartx = start_x;
    player.x = 300;
    player.alarms[unused_alarm] = 50;
    player.alarms[obj_player::safety_ends] = 50;
  }
};

TEST_F(Reset, ClearsEverythingOfARun) {
  scr_playerreset();
  EXPECT_EQ(global.collect, 0);
  EXPECT_EQ(global.laps, 0);
  EXPECT_EQ(global.hats, 0);
  EXPECT_EQ(global.fill, full_time);
  EXPECT_TRUE(global.saveroom.empty());
  EXPECT_TRUE(global.lap4rooms.empty());
  EXPECT_TRUE(global.followerlist.empty());
  EXPECT_FALSE(exists<obj_skorvexe>());
  EXPECT_FALSE(exists<obj_followcharacter>());
  EXPECT_FALSE(exists<Footsteps>());
  for (auto& each : all<obj_player>()) EXPECT_EQ(each.state, states::comingoutdoor);
  EXPECT_EQ(player.x, start_x);
  EXPECT_EQ(player.alarms[unused_alarm].left(), 50);
  EXPECT_FALSE(player.alarms[obj_player::safety_ends].running());
}

TEST_F(Reset, ARestartKeepsWhatIsSetForTheWholeRun) {
  global.levelreset = true;
  restart_room();
  change_room_now();
  EXPECT_FALSE(global.levelreset);
  EXPECT_EQ(global.collect, 0);
  EXPECT_EQ(global.laps, 0);
  EXPECT_TRUE(global.saveroom.empty());
  // Set for the whole run: the time that is left, the hats, and the rooms of the fourth lap
  EXPECT_EQ(global.fill, time_left);
  EXPECT_EQ(global.hats, 3);
  EXPECT_EQ(global.lap4rooms.size(), 1u);
}

}  // namespace
