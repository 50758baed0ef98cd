#include "transformations/packed/box.h"

#include "frame/solids.h"
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABoxFlapsNineTimesAndWeakerEachTime) {
  give(s, "box");
  s.play("jump*10");
  std::string rises;  // the speed of each flap in whole pixels a frame, a tenth less each time
  for (int i = 0; i < 10; ++i) rises += concat(std::floor(-s.play("none*2 jump").player().vsp + player.grav), " ");
  EXPECT_EQ(rises, "9 8 7 6 5 5 4 4 3 0 ");
}

TEST_F(InAHall, ABoxSpinsForAtLeast25FramesAndBouncesOffAWall) {
  give(s, "box");
  make<obj_solid>(player.x + 100, player.y + 14);
  s.play("slap none*24");
  EXPECT_EQ(player.state, states::boxxedpepspin);
  EXPECT_LT(player.hsp, 0);
  EXPECT_EQ(player.xscale, 1);
  EXPECT_NE(s.run(2).player().state, states::boxxedpepspin);
}

TEST(Press, WithoutAFloorGoesBackAndReleasesThePlayer) {
  Stage s({".........", ".........", ".........", ".........", ".........", ".P.......", "##......."});
  obj_player& player = s.run(3).player();
  auto& press = make<obj_boxcrusher>(160, 60);
  player.x = 160;
  s.play("none?bump none*40");
  EXPECT_EQ(press.y, 60);
  s.play("none?normal none*120");
  EXPECT_TRUE(player.grounded);
}

}  // namespace
