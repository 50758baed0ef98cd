#include "presentation/scenery/backgrounds.h"

#include "engine/draw.h"
#include "engine/room.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
#include "presentation/scenery/themes.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct BackgroundsTest : testing::Test {
  Stage stage{{"P"}};

  // Enters a room of this width with one layer, and puts the view in its place.
  Layer& see(const char* name, Sprite picture, int width, View seen, double hspeed = 0) {
    RoomData data;
    data.room = room_named("far_away");
    data.width = width;
    data.height = 1000;
    data.layers.push_back({.name = name, .x = 7, .hspeed = hspeed, .sprite = picture});
    data.layers.back().decorations = {{spr_lampost, 1000, 600}};
    add_room(data);
    go_to_room(data.room);
    instance_create_unique<obj_parrallax>(0, 0);
    stage.run(1);
    first<obj_camera>()->lock = true;
    view = seen;
    stage.run(1);
    return all_layers().back();
  }
};

TEST_F(BackgroundsTest, DistantLayersFollowTheView) {
  EXPECT_EQ(see("Backgrounds_2", bg_space1, 3000, {500, 300}).x, 7 + 100);
  EXPECT_EQ(all_layers().back().y, 60);
  EXPECT_EQ(see("Foreground_2", bg_space1, 3000, {500, 300}).x, 7 - 125);
  EXPECT_EQ(see("Tiles_2", bg_space1, 3000, {500, 300}).x, 7);
}

TEST_F(BackgroundsTest, AStillBackgroundShowsItsWholePictureOnTheWayThroughTheRoom) {
  const Sprite wide = bg_piledrivercloseshot;  // 1280 pixels
  EXPECT_EQ(see("Backgrounds_still1", wide, 3960, {0, 0}).x, 7);
  EXPECT_EQ(see("Backgrounds_still1", wide, 3960, {3000, 0}).x, 7 + 3000 - 0.3 * 320);
  EXPECT_EQ(see("Backgrounds_still1", wide, 960, {0, 0}).x, 7);
}

TEST_F(BackgroundsTest, AScrollingBackgroundKeepsItsSpeed) {
  const Layer& clouds = see("Backgrounds_scroll", bg_space1, 3000, {500, 0}, 2);
  const double before = clouds.x;
  stage.run(10);
  EXPECT_NEAR(clouds.x - before, 20, 1e-9);
}

TEST_F(BackgroundsTest, ADecorationIsSeenInItsPlaceWhenTheViewReachesIt) {
  const Layer& far = see("Assets_BG", {}, 3000, {1000 - 960 / 4, 600 - 540 / 4});
  EXPECT_NEAR(far.x + far.decorations[0].x, 7 + 1000, 1e-9);
  EXPECT_NEAR(far.y + far.decorations[0].y, 600, 1e-9);
}

TEST_F(BackgroundsTest, TheNearestForegroundDoesNotDriftSideways) {
  const Layer& rain = see("Foreground_1", bg_space1, 3000, {500, 0}, 2);
  const double before = rain.x;
  stage.run(10);
  EXPECT_EQ(rain.x, before);
}

TEST(Themes, TheLayersOfTheFirstLevelAreInOrderAndChangeInPizzaTime) {
  Stage s(room_named("entrance_1"));
  s.run(2);
  const Layer &sky = layer("Backgrounds_still1"), &clouds = layer("Backgrounds_stillH2");
  EXPECT_GT(sky.depth, clouds.depth);
  EXPECT_GT(clouds.depth, layer("Backgrounds_stillH1").depth);
  EXPECT_LT(layer("Foreground_Ground1").depth, s.player().depth);
  const double calm = clouds.hspeed;
  auto shows_arrows = [](const Layer& one) { return one.name.starts_with("Pizza time") && one.visible; };
  EXPECT_TRUE(std::ranges::none_of(all_layers(), shows_arrows));
  global.panic = true;
  s.run(1);
  EXPECT_TRUE(std::ranges::any_of(all_layers(), shows_arrows)) << "arrows should show the way in pizza time";
  EXPECT_LT(clouds.hspeed, calm);
  EXPECT_NE(sky.tint, white);
}

TEST(Themes, ALayerOfTheMapReplacesOnlyTheThemesLayerWithItsName) {
  RoomData room{.room = room_named("entrance_1"), .theme = "entrance"};
  room.layers = {{.name = "Backgrounds_stillH1", .depth = 700, .sprite = bg_space1}};
  lay_backgrounds(room);
  ASSERT_EQ(room.layers.size(), 5u);
  EXPECT_EQ(room.layers[2].sprite, bg_space1);
  EXPECT_LT(room.layers[2].depth, room.layers[0].depth);
}

TEST(Themes, AFaultIsReportedWithItsLine) {
  for (const char* line : {"Backgrounds_9 bg_space1", "Backgrounds_2 bg_nowhere", "Backgrounds_2", "Backgrounds_1 -",
                           "Backgrounds_2 - speed=1", "escape Backgrounds_2 -"})
    try {
      read_theme(concat("Backgrounds_1 bg_space1\n", line), "a.theme");
      ADD_FAILURE() << line;
    } catch (const RoomError& error) {
      EXPECT_TRUE(std::string_view(error.what()).starts_with("a.theme, line 2: ")) << error.what();
    }
}

}  // namespace
