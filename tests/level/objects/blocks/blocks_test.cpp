// What becomes of blocks: when they break, what they give, and that they stay broken

#include "global.h"
#include "level/objects/blocks/special_blocks.h"
#include "tests/level/objects/blocks/in_the_air.h"

namespace {

using Blocks = InTheAir;

// Both blocks lie right on the player, so one frame shows which of them waits for the end of
// states::hit.
TEST_F(Blocks, BreakAroundAPlayerWhoIsStuckInThem) {
  make<obj_destroyable>(player.x, player.y);
  make<obj_desertdestroyable>(player.x, player.y);
  player.state = states::hit;
  run_frame();
  EXPECT_TRUE(exists<obj_destroyable>()) << "a block should wait until the blow lets go of the player";
  EXPECT_FALSE(exists<obj_desertdestroyable>()) << "a cactus should not wait";
  player.state = states::actor;  // free again, but he stays where he is
  run_frame();
  EXPECT_FALSE(exists<obj_destroyable>());
}

TEST_F(Blocks, StayBrokenAtTheNextVisitAndPayOnce) {
  const auto enter = [&](std::string_view room) {
    go_to_room(room_named(room));
    s.run(2);
  };
  enter("blocks");
  // Counted before the run, since the number of blocks belongs to the room and not to this test.
  const int at_first = count<obj_destructibles>();
  s.hold(Key::right, Key::attack).run(120).release();
  const int remaining = count<obj_destructibles>(), points = global.collect;
  EXPECT_LT(remaining, at_first - 10) << "the runner should have broken more than ten blocks";
  EXPECT_GE(points, 100) << "ten of the blocks on his way should have paid";
  // Going away and coming back builds the room anew, so the count can stay low only if the broken
  // blocks are remembered.
  enter("stage");
  enter("blocks");
  EXPECT_EQ(count<obj_destructibles>(), remaining) << "broken blocks should not come back";
  EXPECT_EQ(global.collect, points) << "broken blocks should not pay once more";
}

TEST_F(Blocks, ABigPointsBlockPaysOrSetsItsContentFree) {
  constexpr int pay = 100, combo_time = 50;
  destroy(make<obj_destroyable2_big>(0, 0));
  EXPECT_EQ(global.collect, pay);
  EXPECT_EQ(global.combotime, combo_time);

  // The points of the first block stay in global.collect, so a total that is still 100 means that
  // this one added nothing.
  auto& full = make<obj_destroyable2_big>(0, 0);
  full.content = &obj_destroyable::kind;
  destroy(full);
  EXPECT_TRUE(exists<obj_destroyable>());
  EXPECT_EQ(global.collect, pay) << "a block with content should pay nothing";
}

TEST_F(Blocks, ForAFormStayEvenWithThePlayerInside) {
  make<obj_cheeseballblock>(player.x - cell, player.y);
  make<obj_barrelblock>(player.x - cell, player.y);
  // An ordinary block around a player who is free is gone after one frame, as the first test
  // shows, so two frames are enough to tell the difference.
  s.run(2);
  EXPECT_TRUE(exists<obj_cheeseballblock>());
  EXPECT_TRUE(exists<obj_barrelblock>());
}

}  // namespace
