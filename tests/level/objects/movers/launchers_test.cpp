#include "level/objects/movers/launchers.h"

#include "level/objects/movers/bouncers.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"

namespace {

struct Launchers : testing::Test {
  Stage s{{"........................",
           "........................",
           "........................",
           "P.......................",
           "########################"}};
  obj_player1& player = s.player();
  double floor = 0;  // the y of a player who stands on it
  Launchers() {
    s.run(2);  // lets the player land
    floor = player.y;
  }
};

TEST_F(Launchers, ADashPadStartsARun) {
  make<obj_dashpad>(player.x, floor + 14).touch(player);
  EXPECT_EQ(player.state, states::mach3);
  EXPECT_EQ(player.movespeed, 14);
  EXPECT_EQ(player.y, floor);
}

TEST_F(Launchers, ADashPadSpeedsUpAFastRunner) {
  auto& pad = make<obj_dashpad>(player.x, floor + 14);
  pad.touch(player);
  player.movespeed = 16;
  pad.touch(player);  // too soon after the last touch
  EXPECT_EQ(player.movespeed, 16);
  s.run(30);
  player.movespeed = 16;
  pad.touch(player);
  EXPECT_EQ(player.movespeed, 16.5);
}

TEST_F(Launchers, ADashPadForBoxesLeavesOthersAlone) {
  auto& for_boxes = make<obj_dashpad>(0, 0);
  for_boxes.sprite = spr_dashpad_box;
  for_boxes.touch(player);
  EXPECT_EQ(player.movespeed, 0);
}

TEST_F(Launchers, ASpringThrowsThePlayerUpOrDownTheWayItPoints) {
  auto& spring = make<obj_superspring>(player.x + 5, floor);
  s.run(1);
  EXPECT_EQ(player.state, states::Sjump);
  EXPECT_EQ(player.x, spring.x);
  EXPECT_EQ(player.vsp, -10);
  spring.scale_y = -1;
  player.state = states::jump;
  spring.touch(player);
  EXPECT_EQ(player.state, states::freefall);
  EXPECT_EQ(player.vsp, 10);
}

TEST_F(Launchers, ABalloonLaunchesThePlayerAndReturnsAfter100Frames) {
  auto& balloon = make<obj_balloon>(player.x, player.y);
  const double x = balloon.x;
  s.run(1);
  EXPECT_EQ(player.vsp, -14);
  EXPECT_FALSE(balloon.visible);
  player.x += 200;
  s.run(99);
  EXPECT_FALSE(balloon.visible);
  s.run(1);
  EXPECT_TRUE(balloon.visible);
  EXPECT_EQ(balloon.x, x);
}

TEST_F(Launchers, ASideSpringTurnsARunRoundAndAHeldKeyTurnsItBack) {
  make<obj_sidesuperspring>(16 * cell, floor).scale_x = -1;
  s.hold(Key::right, Key::attack);
  run_until(s, [&] { return player.xscale == -1; });
  EXPECT_EQ(player.state, states::mach2);
  EXPECT_GT(player.movespeed, 9);
  s.run(1);
  EXPECT_EQ(player.state, states::machslide);
}

TEST_F(Launchers, ADestroyedRampLeavesNoSlope) {
  auto& ramp = make<obj_ramp>(400, 64);
  destroy(ramp);
  EXPECT_FALSE(exists<obj_slope>());
}

}  // namespace
