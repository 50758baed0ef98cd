#include "presentation/scenery/backgrounds.h"

#include "frame/utilities.h"
#include "presentation/camera.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct BackgroundsTest : testing::Test {
  Stage stage{{"P"}};

  // In the map
  static constexpr double start_x = 7;     // of each layer
  static constexpr Point lamp{1000, 600};  // a decoration in it

  struct Sight {
    const char* layer;
    Sprite picture = bg_space1;
    View seen;
    int room_width = 3000;
    double hspeed = 0;  // of the layer
  };
  // Enters a room with one layer, and keeps the view in its place.
  Layer& see(const Sight& sight) {
    RoomData data;
    data.room = room_named("far_away");
    data.width = sight.room_width;
    data.height = 1000;
    data.layers.push_back({.name = sight.layer, .x = start_x, .hspeed = sight.hspeed, .sprite = sight.picture});
    data.layers.back().decorations = {{spr_lampost, lamp.x, lamp.y}};
    add_room(data);
    go_to_room(data.room);
    instance_create_unique<obj_parrallax>(0, 0);
    stage.run(1);
    stage.find<obj_camera>().lock = true;
    view = sight.seen;
    stage.run(1);
    return all_layers().back();
  }
};

TEST_F(BackgroundsTest, DistantLayersFollowTheView) {
  const View seen{500, 300};
  const Layer& far = see({.layer = "Backgrounds_2", .seen = seen});
  constexpr double far_away = 0.2, close_by = -0.25;  // pixels for each pixel that the view moves
  EXPECT_EQ(far.x, start_x + far_away * seen.x);
  EXPECT_EQ(far.y, far_away * seen.y);
  EXPECT_EQ(see({.layer = "Foreground_2", .seen = seen}).x, start_x + close_by * seen.x);
  EXPECT_EQ(see({.layer = "Tiles_2", .seen = seen}).x, start_x);
}

// The picture is wider than the screen. When the view has crossed the room, 30% of what sticks out has passed by.
TEST_F(BackgroundsTest, AStillBackgroundPassesByALittleOnTheWayThroughTheRoom) {
  const Sprite wide = bg_piledrivercloseshot;
  const double sticks_out = wide->width - screen_width;
  constexpr int way = 3000;  // pixels that the view can move
  constexpr int long_room = screen_width + way;
  constexpr double passes = 0.3;
  const auto place = [&](double view_x, int room_width) {
    return see({.layer = "Backgrounds_still1", .picture = wide, .seen = {view_x, 0}, .room_width = room_width}).x;
  };
  EXPECT_EQ(place(0, long_room), start_x);
  EXPECT_EQ(place(way, long_room), start_x + way - passes * sticks_out);
  EXPECT_EQ(place(0, screen_width), start_x);
}

TEST_F(BackgroundsTest, AScrollingBackgroundKeepsItsSpeed) {
  constexpr double speed = 2;
  const Layer& clouds = see({.layer = "Backgrounds_scroll", .seen = {500, 0}, .hspeed = speed});
  const double before = clouds.x;
  stage.run(10);
  EXPECT_NEAR(clouds.x - before, 10 * speed, 1e-9);
}

// Far decorations move with the view. They lie where the map has them when they are a quarter of a screen inside it.
TEST_F(BackgroundsTest, ADecorationIsSeenInItsPlaceWhenTheViewReachesIt) {
  const View a_quarter_before{lamp.x - screen_width / 4.0, lamp.y - screen_height / 4.0};
  const Layer& far = see({.layer = "Assets_BG", .picture = {}, .seen = a_quarter_before});
  EXPECT_NEAR(far.x + far.decorations[0].x, start_x + lamp.x, 1e-9);
  EXPECT_NEAR(far.y + far.decorations[0].y, lamp.y, 1e-9);
}

TEST_F(BackgroundsTest, TheNearestForegroundDoesNotDriftSideways) {
  const Layer& rain = see({.layer = "Foreground_1", .seen = {500, 0}, .hspeed = 2});
  const double before = rain.x;
  stage.run(10);
  EXPECT_EQ(rain.x, before);
}

}  // namespace
