#include "player/core/effects.h"

#include "player/core/player.h"
#include "tests/stage.h"

namespace {

TEST(PlayerEffectTest, SpeedLinesGoWhenTheRunSlowsDown) {
  Stage stage{TerrainText{"P...................", "####################"}};
  auto& player = stage.player();
  auto& lines = make<obj_speedlines>();
  player.state = states::mach3;
  player.hsp = player.movespeed = 13;
  lines.step();
  EXPECT_TRUE(lines.alive());
  EXPECT_EQ(lines.x, player.x);
  player.movespeed = 12;
  lines.step();
  EXPECT_FALSE(lines.alive());
}

}  // namespace
