#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/chargers/snowman.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Snowmen = Meetings;

TEST_F(Snowmen, ASnowmanFallsIntoSixPieces) {
  destroy(put<obj_snowman>(300));
  EXPECT_EQ(count<obj_sausageman_dead>(), 6);
}

TEST_F(Snowmen, ASnowmanLooksRoundBeforeItTurns) {
  auto& snowman = put<obj_snowman>(500);
  run_until([&] { return snowman.state == states::idle; });  // at the wall on the right
  constexpr int still_looks_after = 8, has_turned_after = 16;  // frames
  stage.run(still_looks_after);
  EXPECT_EQ(snowman.facing(), 1);
  stage.run(has_turned_after - still_looks_after);
  EXPECT_EQ(snowman.facing(), -1);
}

// On landing, the animation of the turn begins anew.
TEST_F(Snowmen, ASnowmanThatLandsWhileItTurnsStillTurnsOnce) {
  for (int height = 0; height < 100; height += 2) {
    auto& snowman = put<obj_snowman>(590, height);
    run_until([&] { return snowman.state == states::idle; });  // at the wall on the right
    run_until([&] { return snowman.state == states::charge; });
    EXPECT_EQ(snowman.facing(), -1) << height;
    remove(snowman);
  }
}

TEST_F(Snowmen, ASnowmanRunsAndHurtsWithItsNose) {
  auto& snowman = put<obj_snowman>(300);
  stage.run(5);
  constexpr double pace = 6;   // pixels a frame
  constexpr double nose = 22;  // pixels above its middle
  EXPECT_EQ(snowman.hsp, pace);
  EXPECT_EQ(stage.find<obj_forkhitbox>().y, snowman.y - nose);
}

}  // namespace
