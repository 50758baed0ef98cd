/*
 * Puts pads, springs, balloons, a plank and a ramp near a player on a small stage and checks how
 * they change his speed, state and height. Some tests call touch by hand, which gives the effect
 * without a frame passing; others run the stage, so that the objects meet the player on their own.
 * Positions are taken from the player after he has had two frames to settle.
 */
#include "level/objects/movers/launchers.h"

#include "level/objects/movers/bouncers.h"
#include "level/objects/movers/ramps.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"

namespace {

struct Launchers : testing::Test {
  Stage s{{"........................",
           "........................",
           "........................",
           "P.......................",
           "########################"}};
  // Members are initialised from top to bottom, so the stage must stay above this line and floor
  // below it.
  obj_player1& player = s.run(2).player();
  const double floor = player.y;        // the y of a player who stands on it
  static constexpr int pad_below = 14;  // pixels from there down to the place of a pad
};

TEST_F(Launchers, ADashPadStartsARun) {
  make<obj_dashpad>(player.x, floor + pad_below).touch(player);
  EXPECT_EQ(player.state, states::mach3);
  EXPECT_EQ(player.movespeed, 14);
  EXPECT_EQ(player.y, floor);
}

TEST_F(Launchers, ADashPadSpeedsUpAFastRunner) {
  constexpr double fast = 16, gain = 0.5;  // pixels a frame
  constexpr int pause_of_pad = 30;         // frames
  auto& pad = make<obj_dashpad>(player.x, floor + pad_below);
  pad.touch(player);
  // Set after the touch, which writes a speed of its own. The next touch falls into the pad's rest
  // and leaves 16; after 30 frames a touch adds 0.5 and gives 16.5.
  player.movespeed = fast;
  pad.touch(player);
  EXPECT_EQ(player.movespeed, fast) << "the pad should rest after the first touch";
  s.run(pause_of_pad);
  player.movespeed = fast;
  pad.touch(player);
  EXPECT_EQ(player.movespeed, fast + gain);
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
  // Takes the player out of reach, so that he cannot pop the balloon again. It popped in the
  // single frame above: 99 more frames leave it hidden, the 100th brings it back.
  player.x += 200;
  s.run(99);
  EXPECT_FALSE(balloon.visible);
  s.run(1);
  EXPECT_TRUE(balloon.visible);
  EXPECT_EQ(balloon.x, x) << "a balloon that has popped lies outside the room, and should be back at its place";
}

TEST_F(Launchers, ABalloonEndsATurnThatWaitsForTheGround) {
  player.state = states::machslide;
  player.show(player.spr_machslideboostfall);
  make<obj_balloon>(player.x, player.y).touch(player);
  EXPECT_EQ(player.state, states::jump) << "the player would bounce on balloons for ever";
}

TEST_F(Launchers, APlankEndsATurnThatNoLongerLeadsOffIt) {
  make<obj_bounceplank>(player.x - cell, floor + floor_below - cell);
  player.y = floor - 2 * cell;
  player.grounded = false;
  player.state = states::machslide;
  player.show(player.spr_machslideboostfall);
  s.run(40);
  EXPECT_EQ(player.state, states::jump) << "the player would bounce on the plank for ever";
}

TEST_F(Launchers, ASideSpringTurnsARunRoundAndAHeldKeyTurnsItBack) {
  make<obj_sidesuperspring>(16 * cell, floor).scale_x = -1;
  s.hold(Key::right, Key::attack);
  run_until(s, [&] { return player.xscale == -1; });
  // The spring has turned him to the left while the right key is still held, so a single further
  // frame is enough to start the turn back.
  EXPECT_EQ(player.state, states::mach2);
  EXPECT_GT(player.movespeed, 9);
  s.run(1);
  EXPECT_EQ(player.state, states::machslide);
}

TEST_F(Launchers, ADestroyedRampLeavesNoSlope) {
  auto& ramp = make<obj_ramp>(400, 64);
  ASSERT_TRUE(exists<obj_slope>());
  destroy(ramp);
  EXPECT_FALSE(exists<obj_slope>());
}

}  // namespace
