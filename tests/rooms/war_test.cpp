// Checks of the level `war` that its played runs (rooms/war/) do not make.

#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "menus/achievements/achievements.h"
#include "tests/rooms/run_stage.h"

namespace {

// Plays a run up to the door behind which it is ranked.
void play_to_the_last_door(RunStage& s, const char* name) {
  PlayedRun run = run_named("war", name);
  const RunLine last = run.lines.back();
  run.lines.pop_back();
  play_run(run);
  ASSERT_EQ(current_room().name(), last.room);
  const std::size_t way_out = last.keys.find("up@rank_room");
  ASSERT_NE(way_out, last.keys.npos) << "the run should end at this door";
  s.play(last.keys.substr(0, way_out));
}

TEST(War, APerfectRunEndsItsLapWithHalfAMinuteLeft) {
  RunStage s;
  play_to_the_last_door(s, "perfect");
  EXPECT_EQ(global.laps, 1);
  EXPECT_GE(s.find<obj_wartimer>().seconds_left(), 30);
}

TEST(War, AFastRunMissesNoShot) {
  RunStage s;
  play_to_the_last_door(s, "fast");
  auto* deed = achievement_get_struct("war2");
  ASSERT_TRUE(deed);
  EXPECT_EQ(deed->counter("war2_missed"), 0);
  EXPECT_TRUE(deed->counter("war2_hit")) << "the run should have shot at something";
}

}  // namespace
