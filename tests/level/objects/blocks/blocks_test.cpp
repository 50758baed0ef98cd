// What becomes of blocks: when they break, what they give, and that they stay broken

#include "global.h"
#include "level/objects/blocks/special_blocks.h"
#include "tests/level/objects/blocks/in_the_air.h"

namespace {

using Blocks = InTheAir;

TEST_F(Blocks, ABlockBreaksWhenThePlayerIsInsideIt) {
  player.state = states::hit;
  const auto& block = make<obj_destroyable>(player.x, player.y);
  const auto& cactus = make<obj_desertdestroyable>(player.x, player.y);
  run_frame();
  EXPECT_TRUE(block.alive()) << "a block should wait until the hit-stop is over";
  EXPECT_FALSE(cactus.alive()) << "a cactus should free the player in any state";
  player.state = states::actor;
  run_frame();
  EXPECT_FALSE(block.alive());
}

TEST_F(Blocks, BrokenBlocksStayBrokenAndPayOnce) {
  const auto enter = [&] {
    go_to_room(room_named("blocks"));
    s.run(2);
    return count<obj_destructibles>();
  };
  const int all_blocks = enter();
  s.hold(Key::right, Key::attack).run(120).release();
  const int left = count<obj_destructibles>(), points = global.collect;
  EXPECT_LT(left, all_blocks - 10) << "the runner should have broken more than ten blocks";
  EXPECT_GE(points, 100);
  go_to_room(room_named("stage"));
  s.run(2);
  EXPECT_EQ(enter(), left) << "broken blocks should not come back";
  EXPECT_EQ(global.collect, points) << "broken blocks should not pay once more";
}

TEST_F(Blocks, ABigPointsBlockWithContentGivesThatInsteadOfPoints) {
  destroy(make<obj_destroyable2_big>(0, 0));
  EXPECT_EQ(global.collect, 100);
  EXPECT_EQ(global.combotime, 50);

  auto& box = make<obj_destroyable2_big>(0, 0);
  box.content = &obj_destroyable::kind;
  destroy(box);
  EXPECT_EQ(global.collect, 100);
  EXPECT_TRUE(exists<obj_destroyable>());
}

TEST_F(Blocks, BlocksForAFormStayEvenWithThePlayerInside) {
  make<obj_cheeseballblock>(player.x - 32, player.y);
  make<obj_barrelblock>(player.x - 32, player.y);
  s.run(2);
  EXPECT_TRUE(exists<obj_cheeseballblock>());
  EXPECT_TRUE(exists<obj_barrelblock>());
}

}  // namespace
