// Checks of the first level that its played runs (rooms/entrance/) do not make

#include "level/cycle/finds/secrets.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "tests/rooms/run_stage.h"
#include "tools/checker/check.h"

namespace {

// Plays the level's runs with the stage `s`, which each test gets anew, and then looks at the
// rooms that interest it. `run_to` plays the fast run up to a room, from where a test goes on with
// keys of its own or goes straight to other rooms. The last test plays nothing and checks figures
// worked out from the level itself.
struct Entrance : testing::Test {
  RunStage s;
  void run_to(std::string_view room) { play_up_to(run_named("entrance", "fast"), room); }
};

TEST_F(Entrance, EveryDeadPillarCanBeBrokenOnTheWayIn) {
  const PlayedRun run = run_named("entrance", "dead_pillars");
  play_run(run);
  // The whole run comes first, as a pillar may be broken at any point of it. A room that the run
  // visits twice is simply checked twice.
  for (const RunLine& line : run.lines) {
    go_to_room(room_named(line.room));
    change_room_now();
    EXPECT_FALSE(exists<obj_deadjohnparent>()) << line.room;
  }
}

TEST_F(Entrance, TheShutSecretsStayShutForAPlayerWhoOnlyRunsBy) {
  run_to("entrance_9");
  EXPECT_EQ(secretmanager().touchedtriggers, 3) << "a fast run should touch three triggers";
  for (const char* room : {"entrance_7", "entrance_8"}) {
    go_to_room(room_named(room));
    EXPECT_FALSE(s.run(5).find<obj_secretportal>().active) << room;
  }
}

TEST_F(Entrance, TheCheeseCanAlsoBeCrawledThrough) {
  run_to("entrance_4");
  s.play("none?normal right+down>768 none*6 right+slap none*40 right+down>2300");  // fails if the player gets stuck
}

TEST_F(Entrance, TheSecretWallInTheCellarIsVisible) {
  run_to("entrance_3");
  EXPECT_TRUE(s.find<obj_secretbigblock>().visible);
}

TEST(EntranceFigures, ItHasEnoughEnemiesForItsAchievementsAndItsCombo) {
  Faults faults;
  const LevelFigures level = check_level(*level_named("entrance"), faults);
  EXPECT_EQ(faults, Faults{});
  constexpr int longest_combo = 99, to_spare = 5;  // hits
  // At least 99 + 5 = 104 kills, those of the lap included.
  EXPECT_GE(level.kills + level.lap_kills, longest_combo + to_spare);
  constexpr int patience = 1500;  // frames without anything that keeps a combo alive
  EXPECT_LE(std::max({level.hungry_in, level.hungry_back, level.hungry_lap, level.hungry_secret}), patience);
}

}  // namespace
