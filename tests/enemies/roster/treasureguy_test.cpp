/*
 * Drives the goblin through its hiding, its flight and its death by setting states by hand, and
 * checks what is seen and paid after a fixed number of frames.
 */
#include "enemies/roster/tricksters/treasureguy.h"

#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using TreasureGoblin = Meetings;

TEST_F(TreasureGoblin, IsUncoveredByAHeavyLandingAndFlees) {
  auto& goblin = put<obj_treasureguy>(60);
  goblin.state = states::underground;
  stage.run(30);
  // Thirty quiet frames leave it hidden, so the landing must be what uncovers it one frame later.
  EXPECT_FALSE(goblin.visible);
  player.state = states::freefallland;
  stage.run(1);
  EXPECT_TRUE(goblin.visible);
  player.state = states::normal;
  const double hole = goblin.x;
  stage.run(100);
  EXPECT_GT(std::abs(goblin.x - hole), 200) << "the goblin should have fled";
}

TEST_F(TreasureGoblin, LeavesABagThatPays200) {
  destroy(put<obj_treasureguy>(60));
  global.collect = 0;  // without what the death has paid
  stage.run(200);  // frames, in which all is paid
  EXPECT_EQ(global.collect, 200);
}

}  // namespace
