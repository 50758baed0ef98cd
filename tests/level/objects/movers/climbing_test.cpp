/*
 * Checks ladders and the ramp onto the rails in the practice room "climbing", and a ladder on a
 * slope in a small stage of its own. The tests press keys and compare the whole sequence of states
 * that the player goes through, so an extra state, even for a single frame, makes them fail.
 */
#include "level/objects/movers/ladders.h"
#include "level/objects/movers/ramps.h"
#include "tests/stage.h"

namespace {

// The practice room "climbing" has a ladder up to a platform, and a ramp that leads onto rails.
struct Climbing : testing::Test {
  Stage s{room_named("climbing")};
  obj_player1& player = s.player();
  const obj_ladder& ladder = s.find<obj_ladder>();
  const double middle_of_ladder = ladder.x + 16;
  const obj_ramp& ramp = s.find<obj_ramp>();
  // Plays the keys, and returns every state of the player, in order.
  std::string play(const std::string& keys) {
    // A state is added when it differs from that of the frame before: normal, normal, ladder,
    // ladder, normal gives "normal ladder normal".
    std::string seen, last;
    s.play(keys, [&](const obj_player&) {
      const std::string now = states::name(player.state);
      if (now != last) seen += (seen.empty() ? "" : " ") + now;
      last = now;
    });
    return seen;
  }
};

TEST_F(Climbing, UpClimbsALadderAndDownLeadsBackFromItsTop) {
  // Starts 11 pixels left of the middle, to show that the ladder pulls him onto its middle line.
  player.x = ladder.x + 5;
  const double floor = s.run(2).player().y;
  EXPECT_EQ(play("up*60"), "ladder normal");
  EXPECT_EQ(player.x, middle_of_ladder);
  EXPECT_EQ(player.y, ladder.y - floor_below) << "the player should stand on the platform";
  EXPECT_EQ(play("none*5 down*30"), "normal ladder normal crouch");
  EXPECT_EQ(player.y, floor);
}

TEST_F(Climbing, ALadderTakesOnlyAPlayerWhoTouchesIt) {
  // At 32 pixels to the left he does not touch the ladder; at 4 pixels, further down, he does.
  player.x = ladder.x - 32;
  EXPECT_EQ(play("none*3 up*12"), "normal");
  player.x = ladder.x - 4;
  EXPECT_EQ(play("none*3 up*12"), "normal ladder");
}

TEST_F(Climbing, APlayerWhoClimbsPastTheEndOfALadderInTheAirFalls) {
  // This ladder hangs free, so at its upper end there is no platform for him to stand on.
  auto& short_ladder = make<obj_ladder>(player.x - 16, player.y - 100);
  short_ladder.scale_y = 4;
  EXPECT_EQ(play("up*30"), "ladder normal jump");
  EXPECT_LT(player.y, short_ladder.y);
}

TEST_F(Climbing, JumpingOffALadderDoesNotCatchItAgain) {
  player.x = middle_of_ladder;
  // Up stays pressed during the jump, so he would take hold again at once if the ladder let him.
  EXPECT_EQ(play("up*20 up+jump*10"), "ladder jump");
}

TEST(Ladders, APlayerWhoLetsGoOnASlopeWalksOn) {
  Stage s({"............",
           "............",
           "............",
           "............",
           "P..../######",
           "############"});
  // Column 5 of row 4 is the slope in the map, so the foot of this ladder reaches down onto it.
  const auto& ladder = make<obj_ladder>(5 * cell, 4 * cell);
  obj_player1& player = s.player();
  player.x = ladder.x - 4;
  player.y = ladder.y - 2 * cell;
  s.play("none*30 up none*5 down*3 none*5 left*60");  // lands, takes hold, climbs down to the foot, and walks off
  EXPECT_LT(player.x, ladder.x - cell);
}

TEST_F(Climbing, ARunLeadsOverTheRampOntoTheRailsAndGoesOn) {
  EXPECT_EQ(play("none right+attack*240"), "normal mach2 mach3 trickjump grind mach3");
  EXPECT_EQ(player.movespeed, 14) << "the player should keep the speed that the ramp has given";
  EXPECT_TRUE(ramp.used);
}

TEST_F(Climbing, ARampLaunchesNobodyWhoRunsDownIt) {
  player.x = ramp.x + 48;  // right above the upper end
  // A little above the ramp, so that he lands on it in the first ten frames and then runs down to
  // the left.
  player.y = ramp.y - floor_below - 10;
  play("none*10 left*5 left+attack*60");
  EXPECT_LT(player.x, ramp.x);
  EXPECT_FALSE(ramp.used);
}

}  // namespace
