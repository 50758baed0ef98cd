#include "level/objects/blocks/special_blocks.h"

#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/hen_blow.h"
#include "level/objects/movers/crumbling_platform.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Blocks : testing::Test {
  Stage s{{".........", ".........", ".........", "....P....", ".........", "........."}};
  obj_player1& player = s.player();
};

// Fills three of five columns with blocks, from the floor to the sky, but for those around the player.
void build_walls(const TerrainText& ground, double player_x) {
  const int columns = static_cast<int>(ground[0].size()), rows = static_cast<int>(ground.size());
  for (int column = 0; column < columns; ++column) {
    const bool near_player = std::abs(column - static_cast<int>(player_x) / cell) <= 4;
    if (near_player || column % 5 >= 3) continue;
    for (int row = 0; row < rows; ++row) {
      const double x = column * cell, y = row * cell;
      if (!first_at<obj_solid>(x + 16, y + 16)) make<obj_destroyable>(x, y);
    }
  }
}

struct RunThrough {
  std::vector<Point> places;  // of the player, in each frame
  std::size_t broken_blocks;
};

// A run with or without walls of blocks in the player's way
RunThrough run_of(const TerrainText& ground, Key way, bool walled) {
  Stage s(ground);
  if (walled) build_walls(ground, s.player().x);
  RunThrough run;
  s.hold(way, Key::attack);
  for (int frame = 0; frame < 150; ++frame) {
    s.run(1);
    run.places.push_back({s.player().x, s.player().y});
  }
  run.broken_blocks = global.saveroom.size();
  return run;
}

TEST(BlocksInTheWay, DoNotSlowARunnerOnFlatGroundOrUphill) {
  const auto times = [](int count, char letter) { return std::string(count, letter); };
  const std::string air = times(160, '.'), floor = times(160, '#');
  const std::string flat = times(80, '.') + "P" + times(79, '.');
  const std::string valley = times(36, '#') + times(4, '\\') + times(40, '.') + "P" + times(39, '.') + times(4, '/') +
                             times(36, '#');
  for (const std::string& row : {flat, valley})
    for (Key way : {Key::right, Key::left}) {
      const TerrainText ground{air, air, air, air, row, floor};
      const RunThrough free = run_of(ground, way, false), walled = run_of(ground, way, true);
      EXPECT_GT(walled.broken_blocks, 50u) << "the runner should have broken the walls";
      for (std::size_t frame = 0; frame < free.places.size(); ++frame) {
        ASSERT_EQ(walled.places[frame].x, free.places[frame].x) << "in frame " << frame;
        ASSERT_EQ(walled.places[frame].y, free.places[frame].y) << "in frame " << frame;
      }
    }
}

enum Where { ahead, above, below };

// The place for a block of one cell that touches this body
Point beside(const Box& body, Where where) {
  const double left = body.left, top = body.top;
  if (where == ahead) return {body.right + 1.0, top};
  if (where == above) return {left, top - cell};
  return {left, body.bottom + 1.0};
}

// The player hangs in the air, with one block next to him.
TEST_F(Blocks, EachMoveBreaksItsOwnBlocks) {
  struct Case {
    int state;
    double hsp = 0, vsp = 0;
    Where where;
    Kind* block;
    bool breaks;
    double vsp_after = 0;
  };
  Kind* const small = &obj_destroyable::kind;
  Kind* const big = &obj_bigdestructibles::kind;
  Kind* const metal = &obj_metalblock::kind;
  Kind* const marble = &obj_marbleblock::kind;
  const Case cases[] = {
      {.state = states::normal, .hsp = 6, .where = ahead, .block = small, .breaks = false},
      {.state = states::mach3, .hsp = 14, .where = ahead, .block = small, .breaks = true},
      {.state = states::mach2, .hsp = 10, .where = ahead, .block = small, .breaks = true},
      {.state = states::mach2, .hsp = 10, .where = ahead, .block = big, .breaks = false},
      {.state = states::machroll, .hsp = 10, .where = ahead, .block = big, .breaks = true},
      {.state = states::crouchslide, .hsp = 10, .where = ahead, .block = big, .breaks = false},
      {.state = states::punch, .hsp = 10, .where = ahead, .block = big, .breaks = true},
      {.state = states::jump, .vsp = -8, .where = above, .block = small, .breaks = true},
      {.state = states::Sjump, .vsp = -14, .where = above, .block = small, .breaks = true, .vsp_after = -11},
      {.state = states::climbwall, .vsp = -8, .where = above, .block = small, .breaks = true, .vsp_after = -8},
      {.state = states::normal, .vsp = -8, .where = above, .block = small, .breaks = false, .vsp_after = -8},
      {.state = states::freefall, .vsp = 15, .where = below, .block = big, .breaks = true, .vsp_after = 15},
      {.state = states::jump, .vsp = 15, .where = below, .block = small, .breaks = false, .vsp_after = 15},
      {.state = states::firemouth, .vsp = 5, .where = below, .block = small, .breaks = true, .vsp_after = -11},
      {.state = states::mach2, .hsp = 11, .where = ahead, .block = metal, .breaks = false},
      {.state = states::mach3, .hsp = 12, .where = ahead, .block = metal, .breaks = true},
      {.state = states::mach3, .hsp = 16, .where = ahead, .block = marble, .breaks = false},
      {.state = states::mach3, .hsp = 17, .where = ahead, .block = marble, .breaks = true},
  };
  for (const Case& c : cases) {
    const Point place = beside(player.box(), c.where);
    Instance& block = make(*c.block, place.x, place.y);
    player.state = c.state;
    player.hsp = player.movespeed = c.hsp;
    player.vsp = c.vsp;
    scr_collide_destructibles();
    const std::string what = states::name(c.state) + " at a " + c.block->name;
    EXPECT_EQ(!block.alive(), c.breaks) << what;
    EXPECT_EQ(player.vsp, c.vsp_after) << what;
    if (block.alive()) remove(block);
  }
}

TEST_F(Blocks, OnlyALongSlamBreaksMetal) {
  const Box body = player.box();
  const auto& metal = make<obj_metalblock>(body.left, body.bottom + 1);
  player.state = states::freefall;
  player.vsp = 10;
  player.freefallsmash = 9;
  scr_collide_destructibles();
  EXPECT_TRUE(metal.alive());
  player.freefallsmash = 10;
  scr_collide_destructibles();
  EXPECT_FALSE(metal.alive());
}

TEST(Slam, GoesOnThroughMetalThatItBreaks) {
  constexpr int floor_row = 23;
  TerrainText rows(floor_row + 1, "....");
  rows[2] = ".P..";
  rows[floor_row] = "####";
  Stage s(rows);
  make<obj_metalblock>(cell, 16 * cell);
  s.play("none*2 down?freefallland");
  EXPECT_EQ(s.player().box().bottom + 1, floor_row * cell);
}

TEST(RatBlocks, StopARunnerAndDieOfASlidingKnight) {
  Stage s({"................", "................", "..P.............", "################"});
  auto& rats = make<obj_ratblock>(10 * cell, cell);
  s.hold(Key::right, Key::attack);
  while (s.run(1).player().state != states::bump) ASSERT_LT(s.player().x, rats.x);
  EXPECT_LT(s.player().hsp, 0);
  EXPECT_EQ(rats.sprite, spr_ratblock1_bump);

  const auto touch_them_in = [&](int state) {
    s.player().state = state;
    s.player().x = rats.x - 16;
    scr_ratblock_destroy(s.player());
  };
  touch_them_in(states::knightpep);
  EXPECT_TRUE(rats.alive()) << "a knight on foot should leave them alive";
  touch_them_in(states::knightpepslopes);
  EXPECT_FALSE(rats.alive());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.collect, 10);
}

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

TEST_F(Blocks, ARockWallFallsBlockByBlock) {
  for (int pace : {8, 4}) {  // frames from block to block
    auto& tnt = make<obj_tntblock>(0, 0);
    std::vector<Ref<obj_rockblock>> wall;
    for (int i = 1; i <= 5; ++i) {
      wall.push_back(make<obj_rockblock>(64 * i, 0));
      wall.back()->timer = pace;
    }
    destroy(tnt);
    for (int frame = 0; frame <= 40; ++frame) {
      for (int i = 0; i < 5; ++i) {
        const int falls_at = RockChain::usual_timer + pace * i;  // the TNT always lights the first one at this pace
        ASSERT_EQ(wall[i].exists(), frame < falls_at) << "block " << i << " in frame " << frame;
      }
      run_frame();
    }
  }
}

TEST_F(Blocks, ARockWallThatHasBegunToFallIsGoneWhenThePlayerComesBack) {
  make<obj_rockblock>(64, 0);
  const auto& left_behind = make<obj_rockblock>(128, 0);
  destroy(make<obj_tntblock>(0, 0));
  s.run(3);
  go_to_room(room_named("stage"));
  s.run(1);
  EXPECT_TRUE(global.saveroom.holds(left_behind.id()));
}

TEST_F(Blocks, EachWeaponBreaksItsOwnBlocks) {
  const struct {
    Kind &weapon, &block;
    bool breaks;
  } cases[] = {
      {.weapon = obj_bombexplosion::kind, .block = obj_tntblock::kind, .breaks = true},
      {.weapon = obj_bombexplosion::kind, .block = obj_rockblock::kind, .breaks = false},
      {.weapon = obj_dynamiteexplosion::kind, .block = obj_bombblock::kind, .breaks = true},
      {.weapon = obj_bombexplosion::kind, .block = obj_rattumble::kind, .breaks = false},
      {.weapon = obj_bombexplosion::kind, .block = obj_rattumble_big::kind, .breaks = true},
      {.weapon = obj_morthitbox::kind, .block = obj_ratblock::kind, .breaks = true},
  };
  for (const auto& c : cases) {
    const AnyRef block = make(c.block, 600, 0);
    make(c.weapon, 610, 10).mask = spr_player_mask;
    s.run(1);
    EXPECT_EQ(!block, c.breaks) << c.weapon.name << " at a " << c.block.name;
    for (auto& one : all_in<Instance>({500, -100, 700, 100})) remove(one);
  }
}

TEST_F(Blocks, ACheesePlatformComesBackOnceItsPlaceIsFree) {
  auto& platform = make<obj_destructibleplatform>(player.x - 32, player.box().bottom + 1);
  const double y = platform.y;
  platform.crumble();
  s.run(25);
  constexpr double out_of_sight = -100;
  EXPECT_EQ(platform.y, out_of_sight);
  player.state = states::titlescreen;  // keeps the player where he is
  player.y = y;
  s.run(150);
  EXPECT_EQ(platform.y, out_of_sight);
  player.y = -500;
  s.run(30);
  EXPECT_EQ(platform.y, y);
  EXPECT_EQ(platform.phase, platform.whole);
}

TEST_F(Blocks, BlocksForAFormStayEvenWithThePlayerInside) {
  make<obj_cheeseballblock>(player.x - 32, player.y);
  make<obj_barrelblock>(player.x - 32, player.y);
  s.run(2);
  EXPECT_TRUE(exists<obj_cheeseballblock>());
  EXPECT_TRUE(exists<obj_barrelblock>());
}

}  // namespace
