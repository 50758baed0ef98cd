#include "enemies/roster/tricksters/treasureguy.h"

#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

TEST(TreasureGoblin, IsUncoveredByAHeavyLandingFleesAndPays200) {
  Meeting s;
  auto& goblin = s.put<obj_treasureguy>(60);
  goblin.state = states::underground;
  s.stage.run(30);
  EXPECT_FALSE(goblin.visible);
  s.player.state = states::freefallland;
  s.stage.run(1);
  EXPECT_TRUE(goblin.visible);
  s.player.state = states::normal;
  const double hole = goblin.x;
  s.stage.run(100);
  EXPECT_GT(std::abs(goblin.x - hole), 200) << "the goblin should have fled";

  destroy(goblin);
  global.collect = 0;
  s.stage.run(200);  // frames, in which all is paid
  EXPECT_EQ(global.collect, 200);
}

}  // namespace
