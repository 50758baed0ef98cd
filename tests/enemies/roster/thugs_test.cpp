/*
 * Plays scenes between the player and a single thug and measures them in frames and pixels. The
 * fixture calls `be_safe` before each scene, then a test puts its thug at a distance to the
 * player's right and lets the stage run. Counts follow one another in the same scene, so their
 * order matters: each begins where the last one ended.
 */
#include "enemies/roster/fighters/thugs.h"

#include "enemies/roster/shots.h"
#include "frame/solids.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Thugs : Meetings {
  Thugs() { be_safe(); }
};

TEST_F(Thugs, ARedThugKeepsItsSpotThenWindsUpAndDashes) {
  constexpr double sight = 150;  // pixels: a thug sees only a player who is nearer
  auto& thug = put<obj_thug_red>(sight);
  stage.run(30);
  const double spot = thug.x;
  EXPECT_EQ(spot, player.x + sight);
  // At exactly 150 the thug has stood still for 30 frames; at 149 it starts.
  player.x += 1;  // now the thug sees him
  constexpr int winds_up_for = 15, dashes_for = 34;  // frames
  EXPECT_EQ(frames_in(thug, states::charge), winds_up_for);
  EXPECT_EQ(frames_in(thug, states::punch), dashes_for);
  constexpr double length_of_dash = 171;  // pixels
  // From 149 pixels away, a dash of 171 ends about 22 beyond him.
  EXPECT_NEAR(spot - thug.x, length_of_dash, 6) << "the dash should lead past the player's place";
}

TEST_F(Thugs, AThugJumpsAWallToReachThePlayer) {
  make<obj_solid>(player.x + 200, player.box().bottom + 1 - 2 * cell).scale_y = 2;
  auto& thug = put<obj_thug_red>(400);
  // Set by hand, because at 400 the player is far out of its sight.
  thug.chasing = true;
  run_until([&] { return thug.x < player.x + 100; }, 200);
}

TEST_F(Thugs, ABlueThugThrowsFromAfarAndDoesEverythingTwiceAsFast) {
  auto& thug = put<obj_thug_blue>(500);
  // Eight knives in 600 frames are one in 75 or fewer, the approach from 500 to 235 included.
  EXPECT_GE(made_within<obj_robotknife>(600), 8);
  constexpr double keeps_away = 235;  // pixels
  EXPECT_NEAR(thug.x - player.x, keeps_away, 6);
  thug.be_thrown_back(0, 0);
  EXPECT_NEAR(frames_in(thug, states::stun), 50, 1) << "it should lie for half as long as others";
}

TEST_F(Thugs, AGreenThugThrowsNothingBeforeItIsNear) {
  auto& thug = put<obj_thug_green>(500);
  constexpr int walks_up_for = 400, pause = 160;  // frames
  EXPECT_EQ(made_within<obj_junkenemy>(walks_up_for), 0);
  EXPECT_GE(made_within<obj_junkenemy>(pause), 1);
  constexpr double nearest = 78;  // pixels
  EXPECT_NEAR(thug.x - player.x, nearest, 2);
}

}  // namespace
