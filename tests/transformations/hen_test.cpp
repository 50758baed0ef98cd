#include "transformations/hen.h"

#include "level/objects/blocks/blocks.h"
#include "tests/transformations/in_a_hall.h"

namespace {

// Places of a block right above or below the player, in pixels down from his own
constexpr double above = -60, below = 60;
void put_block(const obj_player& player, double where) { make<obj_destroyable>(player.x - cell / 2, player.y + where); }

TEST_F(InAHall, AHensUpwardBlowBreaksABlockAndDoesNotBounce) {
  give(s, "hen");
  put_block(player, above);
  s.play("up+slap none*20");
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_EQ(player.y, standing_y);
}

TEST_F(InAHall, AHensDownwardBlowBouncesAndGivesTheSecondJumpBack) {
  give(s, "hen");
  s.play("jump*10 none jump*22");  // the second press is the second jump, which has passed its top by now
  ASSERT_TRUE(player.doublejump);
  put_block(player, below);
  s.play("down+slap");
  constexpr double bounce = -14;  // pixels a frame
  EXPECT_EQ(player.vsp, bounce);
  EXPECT_FALSE(player.doublejump);
}

TEST_F(InAHall, AHensBounceReachesItsFullHeightOnlyWithJumpHeld) {
  give(s, "hen");
  const auto bounce = [this](const char* keys) {
    s.play("none?duva none*30 jump*30 none");  // stands again, and jumps
    put_block(player, below);
    const double from = player.y;
    s.play(keys);
    return from - player.y;
  };
  const double without_jump = bounce("down+slap none*30");
  const double with_jump = bounce("down+slap jump*30");
  EXPECT_GT(with_jump, without_jump + 30);
}

TEST_F(InAHall, TheHenReachesAHookBetweenTwoPixels) {
  give(s, "hen");
  make<obj_morthook>(player.x - 60.5, player.y - 30.25);
  s.play("left*2 slap none?morthook none?mortjump none");
  constexpr double pulled_to_left = -12, flung_up = -14;  // pixels a frame
  EXPECT_EQ(player.hsp, pulled_to_left);
  EXPECT_NEAR(player.vsp, flung_up, 1);  // one frame later, gravity has slowed it down a little
}

}  // namespace
