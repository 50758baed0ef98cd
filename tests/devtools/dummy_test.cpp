/*
 * Lets the player grab and shoot a dummy that stands on the floor of a small stage, and follows
 * its state and health. The grabs are played as input, while the shots are bullets made right
 * beside the dummy.
 */
#include "devtools/dummy.h"

#include "level/objects/blows/bullet.h"
#include "tests/stage.h"

struct DummyTest : testing::Test {
  Stage stage{{"............", "P...........", "############"}};
  obj_dummyTEST& dummy = make<obj_dummyTEST>(200, 2 * cell - floor_below);
  DummyTest() { stage.run(10); }
  void shoot() {
    make<obj_shotgunbullet>(dummy.x - 25, dummy.y);
    stage.run(1);
    for (auto& bullet : all<obj_shotgunbullet>()) remove(bullet);  // so that it hits only once
  }
};

TEST_F(DummyTest, AGrabPummelsTheDummyUntilThePlayerLetsGo) {
  stage.play("right+slap right?pummel");
  EXPECT_EQ(dummy.state, states::pummel);
  // Changing the state by hand stands for letting go.
  stage.player().state = states::normal;
  stage.run(2);
  EXPECT_EQ(dummy.state, states::staggered);
}

TEST_F(DummyTest, AGrabCarriesTheDummyOnceItIsStunned) {
  dummy.state = states::stun;
  stage.player().x = dummy.x - 100;
  stage.play("right+slap right?grab");
  EXPECT_EQ(dummy.state, states::grabbed);
}

TEST_F(DummyTest, ThreeShotsStaggerTheDummyAndTheFourthDestroysIt) {
  for (int left = 2; left >= 0; --left) {
    shoot();
    EXPECT_EQ(dummy.hp, left);
    EXPECT_EQ(dummy.state, states::staggered);
  }
  // The dummy survives at 0 and falls only to a hit after that.
  shoot();
  EXPECT_FALSE(exists<obj_dummyTEST>());
}
