/*
 * Drives single on-screen helpers through a stage and reads their fields after a set number of
 * frames. Each test makes or finds its widget, sets whatever globals or instances it depends on,
 * and runs the stage. Timing is part of what is checked, so a changed speed or fade shows up as a
 * wrong frame count.
 */
#include "presentation/hud/widgets.h"

#include "frame/languages.h"
#include "global.h"
#include "presentation/camera.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Widgets : testing::Test {
  Stage stage{{"................................",
               "P...............................",
               "################################"}};

  obj_roomname& enter_with_banner(const char* room) {
    stage.enter(room);
    auto& banner = make<obj_roomname>();
    // The banner is made after the room was entered, so its start of the room has to be called by
    // hand.
    banner.room_start();
    return banner;
  }
};

TEST_F(Widgets, TheBannerShowsInRoomsOfTheTowerAndHousesOfTheStreet) {
  struct { const char* room; bool shows; } const cases[] = {
      {"tower_3", true},           {"street_house5", true},
      {"street_1", false},         {"entrance_1", false},
      {"tower_1up", false},        {"tower_soundtest", false},
      {"tower_tutorial10", false}, {"tower_zerodizazhall", false},
  };
  constexpr int comes_down = 16;  // frames
  for (const auto& row : cases) {
    const obj_roomname& banner = enter_with_banner(row.room);
    stage.run(comes_down);
    EXPECT_EQ(banner.visible, row.shows) << row.room;
    // The position is the same for all rows: a hidden banner comes down as well, and only its
    // visibility differs.
    EXPECT_EQ(banner.yi, obj_roomname::shown_y) << row.room;
  }
}

TEST_F(Widgets, TheBannerHidesInPizzaTime) {
  const obj_roomname& banner = enter_with_banner("tower_3");
  stage.run(1);
  EXPECT_TRUE(banner.visible);
  global.panic = true;
  stage.run(1);
  EXPECT_FALSE(banner.visible);
}

TEST(Banner, ShowsTheNameOfItsRoom) {
  Stage house(room_named("street_house3"));
  EXPECT_EQ(house.run(1).find<obj_roomname>().msg, "THIRD AVENUE");
  Stage hub(room_named("tower_4"));
  EXPECT_EQ(hub.run(1).find<obj_roomname>().msg, lang_get_value("room_tower4"));
}

TEST_F(Widgets, AClockShowsTheTimeLeftOfAGateAndLeavesWhenTheGateShuts) {
  auto& clock = make<obj_clock>();
  clock.objectID = stage.player();
  global.timedgatetimer = true;
  global.timedgatetimemax = 5400;  // frames
  global.timedgatetime = global.timedgatetimemax / 2;
  stage.run(1);
  // Half of the time is left, 2700 of 5400 frames, so the picture halfway to the last is due. The
  // division is between integers: with ten pictures, 9 / 2 gives picture 4.
  const int last_frame = clock.frames() - 1;
  EXPECT_EQ(clock.frame, last_frame / 2);
  EXPECT_EQ(clock.y, stage.player().y - clock.ypad);
  global.timedgatetimer = false;
  stage.run(1);
  EXPECT_FALSE(clock.alive());
}

TEST_F(Widgets, AThingOutOfSightHasAnIconAtTheEdgeUntilItIsGone) {
  constexpr double right_of_view = 1000, in_view = 500;
  auto& thing = make<obj_smallletters>(right_of_view, 40);
  auto& icon = make<obj_objecticontracker>();
  icon.sprite = spr_icon_horsey;
  icon.objectID = thing;
  stage.run(1);
  EXPECT_TRUE(icon.visible);
  constexpr double gap = 12;  // pixels between the icon and the edge
  // Half the icon's width comes off along with the gap: a picture 40 pixels wide would have its x
  // 32 pixels inside the edge.
  EXPECT_EQ(icon.x, view.x + view.width - gap - icon.sprite->width / 2.0);
  thing.x = in_view;
  stage.run(1);
  EXPECT_FALSE(icon.visible);
  remove(thing);
  stage.run(1);
  EXPECT_FALSE(icon.alive());
}

TEST_F(Widgets, TheListOfDeliveriesSlidesIn) {
  auto& list = make<obj_gnome_checklist>();
  constexpr double in_place = 326;  // its upper edge
  constexpr int slides_in = 50;     // frames
  stage.run(slides_in - 1);
  // y grows downwards, so one frame early the list is still below its place.
  EXPECT_GT(list.yy, in_place);
  stage.run(1);
  EXPECT_EQ(list.yy, in_place);
}

TEST_F(Widgets, TheListOfDeliveriesFadesWhereItCoversThePlayer) {
  auto& list = make<obj_gnome_checklist>();
  stage.run(1);
  EXPECT_EQ(list.alpha, 1);
  stage.find<obj_camera>().lock = true;  // the list also fades while the view is at the room's right edge
  constexpr int under_the_list = 200, fades = 5;  // pixels from the room's right edge, and frames
  stage.player().x = room_width() - under_the_list;
  // Alpha goes from 1 to 0.5 in these five frames, 0.1 a frame on average.
  stage.run(fades);
  EXPECT_NEAR(list.alpha, 0.5, tolerance);
}

}  // namespace
