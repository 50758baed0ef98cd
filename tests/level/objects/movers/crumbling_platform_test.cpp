#include "level/objects/movers/crumbling_platform.h"

#include "tests/stage.h"

namespace {

TEST(CheesePlatform, ComesBackOnceItsPlaceIsFree) {
  Stage s({"...", ".P.", "...", "..."});
  obj_player1& player = s.player();
  auto& platform = make<obj_destructibleplatform>(player.x - 32, player.box().bottom + 1);
  const double y = platform.y;
  platform.crumble();
  s.run(25);
  constexpr double out_of_sight = -100;
  EXPECT_EQ(platform.y, out_of_sight);
  player.state = states::titlescreen;  // keeps the player where he is
  player.y = y;
  s.run(150);
  EXPECT_EQ(platform.y, out_of_sight);
  player.y = -500;
  s.run(30);
  EXPECT_EQ(platform.y, y);
  EXPECT_EQ(platform.phase, platform.whole);
}

}  // namespace
