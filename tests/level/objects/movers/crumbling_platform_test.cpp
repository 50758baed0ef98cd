/*
 * Checks that a crumbled cheese platform waits out of reach while the player is in its place, and
 * forms again where it was once he has left.
 */
#include "level/objects/movers/crumbling_platform.h"

#include "tests/stage.h"

namespace {

TEST(CheesePlatform, ComesBackOnceItsPlaceIsFree) {
  Stage s({"...", ".P.", "...", "..."});
  obj_player1& player = s.player();
  auto& platform = make<obj_destructibleplatform>(player.x - 32, player.box().bottom + 1);
  // Has to be kept before the platform crumbles, because its y changes when it is gone.
  const double place = platform.y;
  platform.crumble();
  run_until(s, [&] { return platform.phase == platform.gone; });
  constexpr double out_of_reach = -100;
  EXPECT_EQ(platform.y, out_of_reach);
  player.state = states::titlescreen;  // keeps the player where he is
  player.y = place;
  s.run(150);  // after 100 frames it may form again
  EXPECT_EQ(platform.y, out_of_reach) << "the player is in its place";
  player.y = -500;
  s.run(30);
  EXPECT_EQ(platform.y, place);
  EXPECT_EQ(platform.phase, platform.whole);
}

}  // namespace
