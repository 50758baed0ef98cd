#include "player/core/effects.h"

#include "global.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

TEST(PlayerEffectTest, SpeedLinesGoWhenTheRunSlowsDown) {
  Stage stage{TerrainText{"P...................", "####################"}};
  auto& player = stage.player();
  auto& lines = make<obj_speedlines>();
  player.state = states::mach3;
  player.hsp = 13;
  player.movespeed = 13;
  lines.step();
  EXPECT_TRUE(lines.alive());
  EXPECT_EQ(lines.x, player.x);
  player.movespeed = 12;
  lines.step();
  EXPECT_FALSE(lines.alive());
}

TEST(FootstepsTest, TheGroundOfALevelFliesUpUnderThePlayersFeet) {
  struct { const char* room; Sprite grain; } const grounds[] = {{"badland_1", spr_sandparticle},
                                                                {"plage_entrance", spr_beachsandparticle},
                                                                {"space_6", spr_planetparticle},
                                                                {"freezer_1", spr_snowparticle}};
  for (const auto& [room, grain] : grounds) {
    Stage stage(room_named(room));
    bool flies = false;
    stage.play("right*40", [&](const obj_player1&) {
      flies |= std::ranges::count(global.debris_list, grain, &debris_record::sprite) > 0;
    });
    EXPECT_TRUE(flies) << room;
  }
}

TEST(FootstepsTest, SandDrawsNothingFromTheChanceOfPlay) {
  auto luck_after_a_walk = [](bool through_sand) {
    Stage stage{TerrainText{"P...................................", "####################################"}};
    if (through_sand) make<obj_sandparticle>();
    stage.play("right*40");
    EXPECT_EQ(global.debris_list.empty(), !through_sand);
    return chance.whole(0, 1000000);
  };
  EXPECT_EQ(luck_after_a_walk(true), luck_after_a_walk(false));
}

}  // namespace
