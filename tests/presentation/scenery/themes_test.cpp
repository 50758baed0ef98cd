/*
 * Checks how a theme becomes the background layers of a room, how pizza time alters them, and how
 * faulty theme text is refused. The first tests enter rooms of the game and look layers up by
 * name; the last two lay and read themes directly, without a stage.
 */
#include "presentation/scenery/themes.h"

#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

TEST(Themes, TheLayersOfTheFirstLevelLieInOrder) {
  Stage stage(room_named("entrance_1"));
  stage.run(2);
  const double sky = layer("Backgrounds_still1").depth, clouds = layer("Backgrounds_stillH2").depth;
  const double hills = layer("Backgrounds_stillH1").depth;
  // A greater depth lies further back, so the sky is behind the clouds and these are behind the
  // hills.
  EXPECT_GT(sky, clouds);
  EXPECT_GT(clouds, hills);
  EXPECT_LT(layer("Foreground_Ground1").depth, stage.player().depth);
}

TEST(Themes, TheLayersOfTheFirstLevelChangeInPizzaTime) {
  Stage stage(room_named("entrance_1"));
  stage.run(2);
  const Layer &sky = layer("Backgrounds_still1"), &clouds = layer("Backgrounds_stillH2");
  // The speed is copied to keep its calm value, while the references above show the layers as
  // pizza time changes them.
  const double calm = clouds.hspeed;
  auto shows_arrows = [](const Layer& one) { return one.name.starts_with("Pizza time") && one.visible; };
  EXPECT_TRUE(std::ranges::none_of(all_layers(), shows_arrows));
  global.panic = true;
  stage.run(1);
  EXPECT_TRUE(std::ranges::any_of(all_layers(), shows_arrows)) << "arrows should show the way in pizza time";
  EXPECT_LT(clouds.hspeed, calm);
  EXPECT_NE(sky.tint, white);
}

TEST(Themes, TheMachinesBeforeAWallTakeItsColourInPizzaTime) {
  Stage stage(room_named("industrial_5"));
  stage.run(2);
  const Layer &wall = layer("Backgrounds_still1"), &machine = layer("Backgrounds_still1 in front");
  global.panic = true;
  stage.run(1);
  // Without this check, two layers that both stayed white would pass the next one.
  EXPECT_NE(wall.tint, white);
  EXPECT_EQ(machine.tint, wall.tint);
}

TEST(Themes, ALayerOfTheMapReplacesOnlyTheThemesLayerWithItsName) {
  RoomData room{.room = room_named("entrance_1"), .theme = "entrance"};
  const std::size_t layers_of_theme = theme_of(room).layers.size();
  room.layers = {{.name = "Backgrounds_stillH1", .depth = 700, .sprite = bg_space1}};
  lay_backgrounds(room);
  // A layer of the map that was added next to its namesake would make one more than the theme has.
  ASSERT_EQ(room.layers.size(), layers_of_theme);
  const auto sky = std::ranges::find(room.layers, "Backgrounds_still1", &Layer::name);
  const auto own = std::ranges::find(room.layers, "Backgrounds_stillH1", &Layer::name);
  EXPECT_EQ(own->sprite, bg_space1);
  EXPECT_LT(own->depth, sky->depth);
}

TEST(Themes, AFaultIsReportedWithItsLine) {
  const struct {
    const char *line, *fault;
  } cases[] = {
      {"Backgrounds_9 bg_space1", "an unknown layer"},   {"Backgrounds_2 bg_nowhere", "an unknown picture"},
      {"Backgrounds_2", "no picture"},                   {"Backgrounds_1 -", "a layer that is there already"},
      {"Backgrounds_2 - speed=1", "an unknown setting"}, {"escape Backgrounds_2 -", "not a layer of this theme"},
  };
  for (const auto& [line, fault] : cases)
    try {
      read_theme(concat("Backgrounds_1 bg_space1\n", line), "a.theme");
      ADD_FAILURE() << line << ": " << fault;
    } catch (const RoomError& error) {
      EXPECT_TRUE(std::string_view(error.what()).starts_with("a.theme, line 2: ")) << error.what();
    }
}

}  // namespace
