/*
 * Follows short-lived effects frame by frame: debris, score icons, afterimages and speed lines,
 * and the grains that fly up where the player walks. Most tests create an effect, run the stage
 * and look at the lists of global. Where a single rule is meant, they call the step of one object
 * directly, so that nothing else moves. The footsteps are tried in rooms of the game and on a
 * small drawn terrain.
 */
#include "presentation/effects/particles.h"

#include "global.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct ParticlesTest : testing::Test {
  Stage stage{TerrainText{"....................................", "P...................................",
                          "####################################"}};
};

TEST_F(ParticlesTest, DebrisRisesFallsAndIsGoneBelowTheRoom) {
  for (int i = 0; i < 100; ++i) create_debris(100, 40, spr_debris);
  stage.run(3);
  // All hundred must still be there after 3 frames and none after 63, so no piece may end early or
  // stay behind.
  EXPECT_EQ(global.debris_list.size(), 100);
  EXPECT_LT(global.debris_list[0].y, 40);
  stage.run(60);
  EXPECT_TRUE(global.debris_list.empty());
}

TEST_F(ParticlesTest, AnIconCarriesItsPointsToTheScore) {
  // The icon starts 960 to the right of the view's left edge. It is still flying after 33 frames
  // and gone in the 34th.
  create_collect(view.x + 960, view.y + 270, spr_collecticon1, 25);
  stage.run(33);
  EXPECT_EQ(global.collect_list.size(), 1);
  stage.run(1);
  EXPECT_TRUE(global.collect_list.empty());
}

TEST_F(ParticlesTest, ATrailLastsAsLongAsTheRun) {
  auto& player = stage.player();
  auto trail = [&](int state) {
    player.state = state;
    // Unlike an image with a playerid set by the caller, this one is left as the function makes
    // it. The first image is still in the list at the second call, so a result of 0 means that
    // both are removed once the state is no longer mach3.
    create_mach3effect(player.x, player.y, player.sprite, 0);
    stage.find<obj_afterimagecontroller>().end_step();
    return global.afterimage_list.size();
  };
  EXPECT_EQ(trail(states::mach3), 1);
  EXPECT_EQ(trail(states::normal), 0);
}

TEST_F(ParticlesTest, AfterimagesEndByThemselves) {
  struct { const char* name; void (*make)(); int frames; } const cases[] = {
      {"plain", [] { create_afterimage(0, 0, spr_debris, 0); }, 15},
      {"four at once", [] { create_heatattack_afterimage(0, 0, spr_debris, 0, 1); }, 8},
      {"fire", [] { create_firemouth_afterimage(0, 0, spr_debris, 0, 1); }, 16},
      {"a blur without an owner", [] { create_blur_afterimage(0, 0, spr_debris, 0, 1); }, 6}};
  // The two checks lie one frame apart, so a lifetime that is off by one in either direction
  // fails. A blur, for example, must be there after 5 frames and gone after 6.
  for (const auto& row : cases) {
    row.make();
    stage.run(row.frames - 1);
    EXPECT_FALSE(global.afterimage_list.empty()) << row.name;
    stage.run(1);
    EXPECT_TRUE(global.afterimage_list.empty()) << row.name;
  }
}

TEST_F(ParticlesTest, NoEffectFollowsIntoTheNextRoom) {
  create_debris(100, 40, spr_debris);
  create_blur_afterimage(0, 0, spr_debris, 0, 1);
  create_particle(100, 40, Puff::step);
  stage.enter("next");
  EXPECT_TRUE(global.debris_list.empty());
  EXPECT_TRUE(global.afterimage_list.empty());
}

TEST_F(ParticlesTest, SpeedLinesGoWhenTheRunSlowsDown) {
  auto& player = stage.player();
  auto& lines = make<obj_speedlines>();
  player.state = states::mach3;
  player.hsp = 13;
  player.movespeed = 13;
  // Only the lines take a step, so the player keeps the values set here. hsp stays at 13
  // throughout; it is the fall of movespeed from 13 to 12 that ends the lines.
  lines.step();
  EXPECT_TRUE(lines.alive());
  EXPECT_EQ(lines.x, player.x);
  player.movespeed = 12;
  lines.step();
  EXPECT_FALSE(lines.alive());
}

TEST(FootstepsTest, TheGroundOfALevelFliesUpUnderThePlayersFeet) {
  struct { const char* room; Sprite grain; } const grounds[] = {{"badland_1", spr_sandparticle},
                                                                {"plage_entrance", spr_beachsandparticle},
                                                                {"space_6", spr_planetparticle},
                                                                {"freezer_1", spr_snowparticle}};
  for (const auto& [room, grain] : grounds) {
    Stage stage(room_named(room));
    bool flies = false;
    // Grains can be gone again before the walk ends, so they are looked for during the walk and
    // one sighting is enough.
    stage.play("right*40", [&](const obj_player1&) {
      flies |= std::ranges::count(global.debris_list, grain, &debris_record::sprite) > 0;
    });
    EXPECT_TRUE(flies) << room;
  }
}

// Walks the same way with and without sand and then draws a number from chance. The two numbers
// agree only if the sand took none from that sequence, so grains must get their randomness
// elsewhere.
TEST(FootstepsTest, SandDrawsNothingFromTheChanceOfPlay) {
  auto luck_after_a_walk = [](bool through_sand) {
    Stage stage{TerrainText{"P...................................", "####################################"}};
    if (through_sand) make<obj_sandparticle>();
    stage.play("right*40");
    // Makes sure that the two walks really differ: sand must have left debris, and plain ground
    // none. Otherwise equal numbers would say nothing.
    EXPECT_EQ(global.debris_list.empty(), !through_sand);
    return chance.whole(0, 1000000);
  };
  EXPECT_EQ(luck_after_a_walk(true), luck_after_a_walk(false));
}

}  // namespace
