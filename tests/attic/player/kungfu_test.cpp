#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "tests/stage.h"

TEST(KungFu, EachHitCostsALifeAndTheLastOneEndsKungFu) {
  Stage stage({"P....", "#####"});
  obj_player& player = stage.run(3).player();
  const Instance& foe = make<obj_solid>(player.x + 40, -100);  // anything can strike, also from afar
  const auto strike = [&] {
    player.hurted = false;
    player.state = states::normal;
    player.scr_hurtplayer(foe);
  };
  global.kungfu = true;
  global.hp = 2;

  player.state = states::blockstance;
  player.scr_hurtplayer(foe);
  EXPECT_EQ(player.hsp, -2) << "a blocked hit only pushes the player back";
  EXPECT_EQ(global.hp, 2);

  strike();
  EXPECT_EQ(player.state, states::hit);
  EXPECT_EQ(global.hp, 1);
  EXPECT_TRUE(global.kungfu);

  strike();
  EXPECT_TRUE(exists<obj_fadeout>());
  EXPECT_FALSE(global.kungfu);
}
