/*
 * Checks what breaks a tutorial target or trap, and what goes with it. Blocks are tied to targets
 * by id, so each target that breaks should take one block along.
 */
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
  // Puts up a target, and a block that stands as long as the target does.
  static void put_target(double x) {
    const auto& target = make<obj_tutorialtarget>(x, 64);
    make<obj_tutorialtargetblock>(700, 0).ID = target.id();  // out of the way
  }
};

TEST_F(Targets, ABlockWithoutATargetDisappears) {
  make<obj_tutorialtargetblock>(700, 0);
  stage.run(2);
  EXPECT_FALSE(exists<obj_tutorialtargetblock>());
}

TEST_F(Targets, OnlyAThrownEnemyBreaksATargetAndHisDeathPaysNothing) {
  const auto& boy = make<obj_pizzaboy>(200, stage.player().y);
  // The id is copied now because the boy is gone by the time it is looked up.
  const Id boy_id = boy.id();
  put_target(180);  // around the boy
  put_target(500);  // on his flight
  stage.run(100);
  EXPECT_EQ(boy.x, boy.start_x) << "the boy should stand still, inside the first target";

  // He grabs the boy, carries him past x = 330 and waits. The throw that follows sends the boy on
  // to the target at 500.
  stage.play("right+slap?grab right>330 none*20");
  EXPECT_EQ(count<obj_tutorialtarget>(), 2) << "a carried enemy should break no target";
  stage.play("slap none*90");
  EXPECT_EQ(count<obj_tutorialtarget>(), 1);
  EXPECT_EQ(count<obj_tutorialtargetblock>(), 1);
  EXPECT_FALSE(exists<obj_pizzaboy>());
  EXPECT_EQ(global.collect, 0);
  EXPECT_EQ(global.combo, 0);
  EXPECT_FALSE(global.baddieroom.holds(boy_id)) << "the enemy should be there again at the next visit";
}

TEST_F(Targets, StandingOnOneTrapBringsAllTrapsDown) {
  // Two traps lie side by side, and the third is far off at 500. Walking on the floor leaves all
  // three up. Once he has jumped onto the near ones, the far one must fall as well.
  for (double x : {200, 232, 500}) make<obj_tutorialtrap>(x, 96);
  stage.play("right*40");
  EXPECT_EQ(count<obj_tutorialtrap>(), 3);
  stage.play("jump*8 right*6 none*40");
  EXPECT_EQ(count<obj_tutorialtrap>(), 0);
}

}  // namespace
