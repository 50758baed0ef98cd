/*
 * Sends a runner and a knight into a block of rats, eight columns to the right of the player's
 * start, and checks who bounces off and who kills it.
 */
#include "level/objects/blocks/rat_blocks.h"

#include "global.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct RatBlocks : testing::Test {
  Stage s{{"................", "................", "..P.............", "################"}};
  obj_ratblock& rats = make<obj_ratblock>(10 * cell, cell);
};

TEST_F(RatBlocks, StopARunner) {
  // He runs until he bumps. If he reaches the rats' x without a bump, the assertion ends the test,
  // which would otherwise loop for ever.
  s.hold(Key::right, Key::attack);
  while (s.run(1).player().state != states::bump) ASSERT_LT(s.player().x, rats.x);
  EXPECT_LT(s.player().hsp, 0);
  EXPECT_EQ(rats.sprite, spr_ratblock1_bump);
}

TEST_F(RatBlocks, DieOfAKnightOnlyWhenHeSlides) {
  s.run(10);  // until they are in the view
  const auto touch_them_in = [&](int state) {
    s.player().state = state;
    s.player().x = rats.x - 16;
    s.run(1);
  };
  touch_them_in(states::knightpep);
  ASSERT_TRUE(exists<obj_ratblock>()) << "a knight on foot should leave them alive";
  touch_them_in(states::knightpepslopes);
  EXPECT_FALSE(exists<obj_ratblock>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.collect, 10);
}

}  // namespace
