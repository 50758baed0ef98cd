// A block of 64 by 64 pixels, which breaks from its open side only: the other half is a wall.

#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/special_blocks.h"
#include "tests/level/objects/blocks/in_the_air.h"

namespace {

using OneWayBlocks = InTheAir;

// The collision is called directly and no frame runs, so the position, the speed and the state
// that are set here decide the result. The block starts 32 pixels above the player's y and is 64
// high, which puts him level with its middle.
TEST_F(OneWayBlocks, BreakFromOneSideOnly) {
  const auto& block = make<obj_onewaybigblock>(100, player.y - 32);
  const double reach = 17;  // of the player, from his middle to a block that he touches
  player.state = states::mach3;
  player.x = block.x - reach;  // at the side with the wall
  player.hsp = 14;
  scr_collide_destructibles();
  EXPECT_TRUE(block.alive());

  // Its right side is the open one: 100 + 64 + 17 = 181, and he moves left into it.
  player.x = block.x + big_block_size + reach;
  player.hsp = -14;
  scr_collide_destructibles();
  EXPECT_FALSE(block.alive());
  EXPECT_FALSE(exists<obj_solid>()) << "its wall should disappear with it";
}

// The wall is the left half, pixels 0 to 31. With its left edge at 31 the enemy still touches the
// wall. One pixel further, at 32, he stands in the open half and nothing stops him.
TEST_F(OneWayBlocks, StopAnEnemyOnlyByTheirWall) {
  make<obj_onewaybigblock>(0, 0);
  auto& enemy = make<obj_cheeseslime>(200, 0);
  const int reach = enemy.x - enemy.box().left;
  EXPECT_TRUE(enemy.scr_solid(cell - 1 + reach, 0));
  EXPECT_FALSE(enemy.scr_solid(cell + reach, 0));
}

TEST(OneWayBlock, TurnsAnEnemyRoundAtItsWall) {
  Stage s({"..........",
           "..........",
           "P.........",
           "##########"});
  constexpr int floor = 3 * cell;
  // The player takes no part: the slime should meet nothing but the wall on its way left.
  put_to_sleep(s.player());
  make<obj_onewaybigblock>(2 * cell, floor - big_block_size);
  auto& enemy = make<obj_cheeseslime>(5 * cell, floor - floor_below);
  enemy.scale_x = -1;
  s.run(120);
  ASSERT_TRUE(exists<obj_cheeseslime>());
  EXPECT_EQ(enemy.facing(), 1);
}

TEST(OneWayBlock, EndsMovesThatMeetItsWall) {
  constexpr int floor_row = 13, floor = floor_row * cell;
  TerrainText rows(floor_row + 1, "..........");
  rows[floor_row - 1] = "P.........";
  rows[floor_row] = "##########";
  // In pixels, the floor is at 416 and the block reaches from 224 to 288. The falling moves start
  // at 74, and the jump starts on the floor.
  constexpr int block_top = 7 * cell, above = block_top - 150, below = floor - floor_below;
  const struct {
    int state;
    Sprite Poses::*pose;
    int from;
  } cases[] = {
      {.state = states::freefall, .pose = &Poses::spr_bodyslamfall, .from = above},
      {.state = states::slipbanan, .pose = &Poses::spr_slipbanan1, .from = above},
      {.state = states::Sjump, .pose = &Poses::spr_superspringplayer, .from = below},
  };
  for (const auto& c : cases) {
    Stage s(rows);
    const auto& block = make<obj_onewaybigblock>(2 * cell, block_top);
    obj_player1& player = s.player();
    // 8 pixels in from the left edge is within the wall half, so each move must end there and
    // leave the block whole.
    player.x = block.x + 8;
    player.y = c.from;
    player.state = c.state;
    player.show(player.*c.pose);
    s.run(180);
    EXPECT_EQ(player.state, states::normal) << "after " << states::name(c.state);
    EXPECT_TRUE(exists<obj_onewaybigblock>()) << "after " << states::name(c.state);
  }
}

}  // namespace
