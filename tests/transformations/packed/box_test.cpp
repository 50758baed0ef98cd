#include "transformations/packed/box_press.h"

#include "frame/solids.h"
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABoxFlapsNineTimesAndWeakerEachTime) {
  give(s, "box");
  s.play("jump*10");
  std::string speeds;  // of the flaps in whole pixels a frame: a tenth less each time
  for (int flap = 0; flap < 10; ++flap) {
    s.play("none*2 jump");
    const double speed = player.grav - player.vsp;  // as it was before this frame's gravity
    speeds += concat(std::floor(speed), " ");
  }
  EXPECT_EQ(speeds, "9 8 7 6 5 5 4 4 3 0 ");
}

TEST_F(InAHall, ABoxSpinsFor25FramesAfterAShortPress) {
  give(s, "box");
  s.play("slap none*24");
  EXPECT_EQ(player.state, states::boxxedpepspin);
  EXPECT_NE(s.run(2).player().state, states::boxxedpepspin);
}

TEST_F(InAHall, ABoxThatSpinsBouncesOffAWallAndFacesItStill) {
  give(s, "box");
  make<obj_solid>(player.x + 100, player.y + 14);
  s.play("slap none*24");
  EXPECT_LT(player.hsp, 0);
  EXPECT_EQ(player.xscale, 1);
}

TEST(Press, WithoutAFloorGoesBackAndReleasesThePlayer) {
  Stage s({".........",
           ".........",
           ".........",
           ".........",
           ".........",
           ".P.......",
           "##......."});
  obj_player& player = s.run(3).player();
  constexpr Point above_the_pit{160, 60};
  auto& press = make<obj_boxcrusher>(above_the_pit.x, above_the_pit.y);
  player.x = above_the_pit.x;
  s.play("none?bump none*40");  // the press takes him along, out of the room
  EXPECT_EQ(press.y, above_the_pit.y);
  s.play("none?normal none*120");
  EXPECT_TRUE(player.grounded);
}

}  // namespace
