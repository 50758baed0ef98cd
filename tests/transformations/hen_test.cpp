#include "transformations/hen.h"

#include "level/objects/blocks/blocks.h"
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, OnlyTheHensDownwardBlowBouncesAndGivesTheSecondJumpBack) {
  give(s, "hen");
  make<obj_destroyable>(player.x - 16, player.y - 60);
  s.play("up+slap none*20");
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_EQ(player.y, floor);
  s.play("jump*10 none jump*22");
  make<obj_destroyable>(player.x - 16, player.y + 60);
  s.play("down+slap");
  EXPECT_EQ(player.vsp, -14);
  EXPECT_FALSE(player.doublejump);
}

TEST_F(InAHall, AHensBounceReachesItsFullHeightOnlyWithJumpHeld) {
  give(s, "hen");
  double rises[2];
  for (const bool holds : {false, true}) {
    s.play("none?duva none*30 jump*30 none");
    player.jumpstop = false;
    make<obj_destroyable>(player.x - 16, player.y + 60);
    const double from = player.y;
    s.play(holds ? "down+slap jump*30" : "down+slap none*30");
    rises[holds] = from - player.y;
  }
  EXPECT_GT(rises[true], rises[false] + 30);
}

TEST_F(InAHall, TheHenReachesAHookBetweenTwoPixels) {
  give(s, "hen");
  make<obj_morthook>(player.x - 60.5, player.y - 30.25);
  s.play("left*2 slap none?morthook none?mortjump none");
  EXPECT_EQ(player.hsp, -12);
  EXPECT_LT(player.vsp, -12);
}

}  // namespace
