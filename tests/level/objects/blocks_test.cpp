/*
 * Checks which moves break which blocks, what a broken block pays, and how a crumbled platform
 * returns. Most tests set the player's state and speed by hand and call scr_collide_destructibles
 * directly, so that no frame moves him in between. The others run frames, because they test what
 * blocks do by themselves.
 */
#include "level/objects/blocks.h"

#include "global.h"
#include "level/objects/platforms.h"
#include "presentation/particles.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Blocks : testing::Test {
  Stage s{{".........", ".........", ".........", "....P....", ".........", "........."}};
  obj_player1& player = s.player();
};

// He stands free in the air, and one block lies beside him.
TEST_F(Blocks, EachMoveBreaksWhatLiesInItsWay) {
  enum Where { ahead, above, below };
  struct Case {
    int state;
    double hsp, vsp;
    Where where;
    Kind* block;
    bool breaks;
    double vsp_after;
  };
  Kind* const small = &obj_destroyable::kind;
  Kind* const big = &obj_bigdestructibles::kind;
  // Each row gives the move, the block and the vertical speed left afterwards. A jump rising at -8
  // breaks the block and stops at 0, while climbwall keeps its -8. A firemouth coming down at 5
  // breaks the block and bounces up at -11.
  for (const Case& c : std::initializer_list<Case>{
           {states::normal, 6, 0, ahead, small, false, 0},
           {states::mach3, 14, 0, ahead, small, true, 0},
           {states::mach2, 10, 0, ahead, small, true, 0},
           {states::mach2, 10, 0, ahead, big, false, 0},
           {states::machroll, 10, 0, ahead, big, true, 0},
           {states::crouchslide, 10, 0, ahead, big, false, 0},
           {states::punch, 10, 0, ahead, big, true, 0},
           {states::jump, 0, -8, above, small, true, 0},
           {states::Sjump, 0, -14, above, small, true, -11},
           {states::climbwall, 0, -8, above, small, true, -8},
           {states::normal, 0, -8, above, small, false, -8},
           {states::freefall, 0, 15, below, big, true, 15},
           {states::jump, 0, 15, below, small, false, 15},
           {states::firemouth, 0, 5, below, small, true, -11},
       }) {
    const Box him = player.box();
    // The block lies one pixel beyond his box, ahead or below. Above him, the 32 counts on a block
    // of that height, and the rows with above use only the small one.
    Instance& block = make(*c.block, c.where == ahead ? him.right + 1 : him.left,
                           c.where == below ? him.bottom + 1 : c.where == above ? him.top - 32 : him.top);
    player.state = c.state;
    player.hsp = c.hsp;
    player.vsp = c.vsp;
    scr_collide_destructibles();
    const std::string what = states::name(c.state) + " at a " + c.block->name;
    EXPECT_EQ(!block.alive(), c.breaks) << what;
    EXPECT_EQ(player.vsp, c.vsp_after) << what;
    // A block that held would lie in the way of the next case.
    if (block.alive()) remove(block);
  }
}

TEST_F(Blocks, OnlyALongSlamBreaksMetal) {
  const Box him = player.box();
  const auto& metal = make<obj_metalblock>(him.left, him.bottom + 1);
  player.state = states::freefall;
  player.vsp = 10;
  // 10 is the least that breaks metal: 9 must fail with the same speed and place.
  player.freefallsmash = 9;
  scr_collide_destructibles();
  EXPECT_TRUE(metal.alive());
  player.freefallsmash = 10;
  scr_collide_destructibles();
  EXPECT_FALSE(metal.alive());
}

TEST_F(Blocks, WhoFindsHimselfInsideOneBreaksIt) {
  // In the state hit, only the cactus breaks around him. The plain block holds until his state is
  // actor.
  player.state = states::hit;
  const auto& block = make<obj_destroyable>(player.x, player.y);
  const auto& cactus = make<obj_desertdestroyable>(player.x, player.y);
  run_frame();
  EXPECT_TRUE(block.alive());
  EXPECT_FALSE(cactus.alive());
  player.state = states::actor;
  run_frame();
  EXPECT_FALSE(block.alive());
}

TEST_F(Blocks, WhatBrokeStaysBrokenAndPaysOnce) {
  auto& block = make<obj_destroyable2_big>(0, 0);
  destroy(block);
  EXPECT_EQ(global.collect, 100);
  EXPECT_EQ(global.combotime, 50);
  // Both events are called by hand on the same block. It has already been noted as broken, so the
  // total stays at 100.
  block.room_start();  // as on the next visit
  block.destroyed();
  EXPECT_EQ(global.collect, 100);

  auto& box = make<obj_destroyable2_big>(0, 0);
  // A box with content gives that object instead of points, so the total does not move.
  box.content = &obj_destroyable::kind;
  destroy(box);
  EXPECT_EQ(global.collect, 100);
  EXPECT_TRUE(exists<obj_destroyable>());
}

TEST_F(Blocks, ACheeseBlockFormsAgainOnceNobodyStandsThere) {
  auto& platform = make<obj_destructibleplatform>(player.x - 32, player.box().bottom + 1);
  // Kept because a crumbled platform waits at y = -100 and must return to this height.
  const double y = platform.y;
  platform.crumble();
  s.run(25);
  EXPECT_EQ(platform.y, -100);
  player.state = states::titlescreen;  // he hangs where he is
  // With him in its old place, 150 frames are not enough to bring it back. Once he is out of the
  // way, 30 are.
  player.y = y;
  s.run(150);
  EXPECT_EQ(platform.y, -100);
  player.y = -500;
  s.run(30);
  EXPECT_EQ(platform.y, y);
  EXPECT_FALSE(platform.falling);
}

}  // namespace
