#include "level/objects/blocks/targets.h"

#include "enemies/roster/walkers/pizzaboy.h"
#include "global.h"
#include "tests/stage.h"

namespace {

struct Targets : testing::Test {
  Stage stage{{"....................#",
               "....................#",
               "....................#",
               "..P.................#",
               "#####################"}};
};

TEST_F(Targets, OnlyAThrownEnemyBreaksATargetAndHisDeathPaysNothing) {
  const auto& boy = make<obj_pizzaboy>(200, stage.player().y);
  const Id boy_id = boy.id();
  make<obj_tutorialtarget>(180, 64);  // the enemy stands in this target, and is carried out of it
  make<obj_tutorialtargetblock>(700, 0).ID = first<obj_tutorialtarget>()->id();
  make<obj_tutorialtargetblock>(800, 0).ID = make<obj_tutorialtarget>(500, 64).id();
  make<obj_tutorialtargetblock>(900, 0);
  stage.run(100);
  EXPECT_EQ(boy.x, 200);
  EXPECT_EQ(count<obj_tutorialtargetblock>(), 2) << "a block without a target should be gone";

  stage.play("right+slap?grab right>330 none*20");
  EXPECT_EQ(count<obj_tutorialtarget>(), 2);
  stage.play("slap none*90");
  EXPECT_EQ(count<obj_tutorialtarget>(), 1);
  EXPECT_EQ(count<obj_tutorialtargetblock>(), 1);
  EXPECT_FALSE(exists<obj_pizzaboy>());
  EXPECT_FALSE(global.collect || global.combo || global.baddieroom.holds(boy_id));
}

TEST_F(Targets, StandingOnOneTrapBringsAllTrapsDown) {
  for (double x : {200, 232, 500}) make<obj_tutorialtrap>(x, 96);
  stage.play("right*40");
  EXPECT_EQ(count<obj_tutorialtrap>(), 3);
  stage.play("jump*8 right*6 none*40");
  EXPECT_EQ(count<obj_tutorialtrap>(), 0);
}

}  // namespace
