/*
 * Creates debris, score icons, afterimages and particles through their functions and checks how
 * long they last. Debris, icons and afterimages are counted in the lists of global, which all
 * tests here read after running the stage for a given number of frames. What a list cannot tell,
 * such as whether an afterimage is hidden for a moment, is read from a drawn picture.
 */
#include "global.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct EffectsTest : testing::Test {
  Stage stage{TerrainText{"....................................", "P...................................",
                          "####################################"}};
  // Draws one picture while draw::witness points at a local set, then looks for the sprite in it.
  // The pointer must be null again before the set goes out of scope, or later drawing would write
  // to a dead object.
  bool is_drawn(Sprite sprite) {
    std::set<Sprite> seen;
    draw::witness = &seen;
    stage.picture();
    draw::witness = nullptr;
    return seen.contains(sprite);
  }
};

TEST_F(EffectsTest, DebrisRisesFallsAndIsGoneBelowTheRoom) {
  for (int i = 0; i < 100; ++i) create_debris(100, 40, spr_debris);
  stage.run(3);
  EXPECT_EQ(global.debris_list.size(), 100);
  // y grows downwards, so a smaller y than the 40 of the start means that the piece has risen.
  EXPECT_LT(global.debris_list[0].y, 40);
  stage.run(60);
  EXPECT_TRUE(global.debris_list.empty());
}

TEST_F(EffectsTest, AnIconCarriesItsPointsToTheScore) {
  const auto& camera = stage.find<obj_camera>();
  global.collect = 25;
  create_collect(view.x + view.width, view.y + view.height / 2, spr_collecticon1, 25);
  constexpr int flight = 34;  // frames from the right edge of the view
  stage.run(flight - 1);
  EXPECT_EQ(global.collect_list.size(), 1);
  // The points are in global.collect from the start, but lastcollect waits for the icon. The icon
  // leaves its list in frame 34, and the camera takes over the 25 in the frame after.
  EXPECT_EQ(camera.lastcollect, 0);
  stage.run(1);
  EXPECT_TRUE(global.collect_list.empty());
  stage.run(1);
  EXPECT_EQ(camera.lastcollect, 25);
}

TEST_F(EffectsTest, ATrailLastsAsLongAsTheRun) {
  auto& player = stage.player();
  auto trail = [&](int state) {
    player.state = state;
    create_mach3effect(player.x, player.y, player.sprite, 0).playerid = player;
    // Called directly, so that no whole frame runs in which the player could change the state set
    // above. Nothing clears the list between the two calls: the 0 of the second means that the old
    // image went as well as the new one.
    stage.find<obj_afterimagecontroller>().end_step();
    return global.afterimage_list.size();
  };
  EXPECT_EQ(trail(states::mach3), 1);
  EXPECT_EQ(trail(states::normal), 0);
}

TEST_F(EffectsTest, ATrailIsSeenFromTheFirstFrameOfARoomOn) {
  create_afterimage(0, 0, spr_debris, 0);
  constexpr int hides_trail = 6;  // frames after which a copy hides it for a moment
  stage.run(hides_trail);
  EXPECT_FALSE(is_drawn(spr_debris));
  // The moment of hiding must not carry over: one frame into the new room, a new afterimage has to
  // be visible.
  stage.enter("next");
  create_afterimage(0, 0, spr_debris, 0);
  stage.run(1);
  EXPECT_TRUE(is_drawn(spr_debris));
}

TEST_F(EffectsTest, AfterimagesEndByThemselves) {
  static constexpr struct {
    const char* name;
    int lasts;  // frames
    void (*make)();
  } cases[] = {
      {.name = "plain", .lasts = 15, .make = [] { create_afterimage(0, 0, spr_debris, 0); }},
      {.name = "four at once", .lasts = 8, .make = [] { create_heatattack_afterimage(0, 0, spr_debris, 0, 1); }},
      {.name = "fire", .lasts = 16, .make = [] { create_firemouth_afterimage(0, 0, spr_debris, 0, 1); }},
      {.name = "blur without an owner", .lasts = 6, .make = [] { create_blur_afterimage(0, 0, spr_debris, 0, 1); }},
  };
  // Each kind is pinned to the exact frame: the plain one is there after 14 frames and gone after
  // 15. The list is then empty again for the next row.
  for (const auto& row : cases) {
    row.make();
    stage.run(row.lasts - 1);
    EXPECT_FALSE(global.afterimage_list.empty()) << row.name << " ends too early";
    stage.run(1);
    EXPECT_TRUE(global.afterimage_list.empty()) << row.name << " lasts too long";
  }
}

TEST_F(EffectsTest, NoEffectFollowsIntoTheNextRoom) {
  create_debris(100, 40, spr_debris);
  create_blur_afterimage(0, 0, spr_debris, 0, 1);
  create_particle(100, 40, Puff::teleport);
  // Shows that the particle can be seen at all. Without this, its absence after the change of
  // rooms would prove nothing.
  EXPECT_TRUE(is_drawn(spr_particle_teleport));
  stage.enter("next");
  EXPECT_TRUE(global.debris_list.empty());
  EXPECT_TRUE(global.afterimage_list.empty());
  EXPECT_FALSE(is_drawn(spr_particle_teleport));
}

}  // namespace
