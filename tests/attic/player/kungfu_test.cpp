// Kung fu, a mode in which each hit that is not blocked costs a life (src/attic/player/kungfu.cpp)

#include "frame/solids.h"
#include "global.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "tests/stage.h"

struct KungFu : testing::Test {
  Stage stage{{"P....", "#####"}};
  obj_player& player = stage.run(3).player();
  const Instance& foe = make<obj_solid>(player.x + 40, -100);  // anything can strike, also from afar
  KungFu() {
    global.kungfu = true;
    global.hp = 2;
  }
  void be_struck_in(int state) {
    player.hurted = false;  // the last hit no longer protects him
    player.state = state;
    player.scr_hurtplayer(foe);
  }
};

TEST_F(KungFu, ABlockedHitOnlyPushesThePlayerBack) {
  be_struck_in(states::blockstance);
  EXPECT_EQ(player.hsp, -2);
  EXPECT_EQ(global.hp, 2);
}

TEST_F(KungFu, EveryOtherHitCostsALifeAndTheLastOneEndsKungFu) {
  be_struck_in(states::normal);
  EXPECT_EQ(player.state, states::hit);
  EXPECT_EQ(global.hp, 1);
  EXPECT_TRUE(global.kungfu);

  be_struck_in(states::normal);
  EXPECT_TRUE(exists<obj_fadeout>());
  EXPECT_FALSE(global.kungfu);
}
