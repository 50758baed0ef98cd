#include "level/objects/movers/ladders.h"
#include "level/objects/movers/ramps.h"
#include "tests/stage.h"

namespace {

struct Climbing : testing::Test {
  Stage s{room_named("climbing")};
  // Plays the keys, and returns every state of the player, in order.
  std::string play(const std::string& keys) {
    std::string seen, last;
    s.play(keys, [&](const obj_player& player) {
      const std::string now = states::name(player.state);
      if (now != last) seen += (seen.empty() ? "" : " ") + now;
      last = now;
    });
    return seen;
  }
};

TEST_F(Climbing, UpClimbsALadderAndDownLeadsBackFromItsTop) {
  const auto& ladder = s.find<obj_ladder>();
  s.player().x = ladder.x + 5;
  const double floor = s.run(2).player().y;
  EXPECT_EQ(play("up*60"), "ladder normal");
  EXPECT_EQ(s.player().x, ladder.x + 16);
  EXPECT_EQ(s.player().y, ladder.y - floor_below);
  EXPECT_EQ(play("none*5 down*30"), "normal ladder normal crouch");
  EXPECT_EQ(s.player().y, floor);
}

TEST_F(Climbing, ALadderTakesOnlyAPlayerWhoTouchesIt) {
  const auto& ladder = s.find<obj_ladder>();
  s.player().x = ladder.x - 32;
  EXPECT_EQ(play("none*3 up*12"), "normal");
  s.player().x = ladder.x - 4;
  EXPECT_EQ(play("none*3 up*12"), "normal ladder");
}

TEST_F(Climbing, ALadderCanEndInTheAir) {
  auto& ladder = make<obj_ladder>(s.player().x - 16, s.player().y - 100);
  ladder.scale_y = 4;
  EXPECT_EQ(play("up*30"), "ladder normal jump");
  EXPECT_LT(s.player().y, ladder.y);
}

TEST_F(Climbing, JumpingOffALadderDoesNotCatchItAgain) {
  s.player().x = s.find<obj_ladder>().x + 16;
  EXPECT_EQ(play("up*20 up+jump*10"), "ladder jump");
}

TEST_F(Climbing, ARunLeadsOverTheRampOntoTheRailsAndGoesOn) {
  EXPECT_EQ(play("none right+attack*240"), "normal mach2 mach3 trickjump grind mach3");
  EXPECT_EQ(s.player().movespeed, 14);
  EXPECT_TRUE(s.find<obj_ramp>().used);
}

TEST_F(Climbing, ARampWorksInOneDirectionOnly) {
  s.player().x = s.find<obj_ramp>().x + 500;
  play("none left+attack*120");
  EXPECT_FALSE(s.find<obj_ramp>().used);
}

}  // namespace
