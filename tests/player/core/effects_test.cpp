/*
 * Calls the effect's `step` by hand, so that no frame of the stage changes the speeds set here.
 */
#include "player/core/effects.h"

#include "tests/stage.h"

namespace {

TEST(SpeedLines, FollowAFastRunAndEndWhenItSlowsDown) {
  Stage stage({"P...", "####"});
  auto& player = stage.player();
  auto& lines = make<obj_speedlines>();
  constexpr double full_speed = 12;  // pixels a frame
  player.state = states::mach3;
  player.hsp = player.movespeed = full_speed + 1;
  lines.step();
  EXPECT_TRUE(lines.alive());
  EXPECT_EQ(lines.x, player.x);
  // The state and `hsp` stay as they were: `movespeed` at exactly 12 is enough to end the lines.
  player.movespeed = full_speed;
  lines.step();
  EXPECT_FALSE(lines.alive());
}

}  // namespace
