#include "presentation/hud/widgets.h"

#include "frame/languages.h"
#include "global.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Widgets : testing::Test {
  Stage stage{{"................................",
               "P...............................",
               "################################"}};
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
    stage.enter(row.room);
    auto& banner = make<obj_roomname>();
    banner.room_start();
    stage.run(comes_down);
    EXPECT_EQ(banner.visible, row.shows) << row.room;
    EXPECT_EQ(banner.yi, obj_roomname::shown_y) << row.room;
  }
}

TEST_F(Widgets, TheBannerHidesInPizzaTime) {
  stage.enter("tower_3");
  auto& banner = make<obj_roomname>();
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

TEST_F(Widgets, AClockShowsThePartOfItsTimeThatIsLeft) {
  auto& clock = make<obj_clock>();
  clock.objectID = stage.player();
  global.timedgatetimer = true;
  global.timedgatetimemax = 5400;
  global.timedgatetime = 2700;
  stage.run(1);
  const int half = (clock.frames() - 1) / 2;
  EXPECT_EQ(clock.frame, half);
  EXPECT_EQ(clock.y, stage.player().y - clock.ypad);
  global.timedgatetimer = false;
  stage.run(1);
  EXPECT_FALSE(clock.alive());
}

TEST_F(Widgets, AThingOutOfSightHasAnIconAtTheEdge) {
  auto& far = make<obj_smallletters>(1000, 40);
  auto& icon = make<obj_objecticontracker>();
  icon.sprite = spr_icon_horsey;  // 48 x 48
  icon.objectID = far;
  stage.run(1);
  EXPECT_TRUE(icon.visible);
  constexpr double half_an_icon = 24, gap = 12;
  EXPECT_EQ(icon.x, view.x + view.width - gap - half_an_icon);
  far.x = 500;
  stage.run(1);
  EXPECT_FALSE(icon.visible);
  remove(far);
  stage.run(1);
  EXPECT_FALSE(icon.alive());
}

TEST_F(Widgets, TheListOfDeliveriesSlidesInAndFadesWhereItCoversThePlayer) {
  auto& list = make<obj_gnome_checklist>();
  constexpr double in_place = 326;  // its upper edge
  constexpr int slides_in = 50;     // frames
  stage.run(slides_in - 1);
  EXPECT_GT(list.yy, in_place);
  stage.run(1);
  EXPECT_EQ(list.yy, in_place);
  EXPECT_EQ(list.alpha, 1);
  stage.player().x = room_width() - 200;
  stage.run(5);
  EXPECT_NEAR(list.alpha, 0.5, tolerance);
}

}  // namespace
