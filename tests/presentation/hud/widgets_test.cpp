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
  for (const auto& row : cases) {
    stage.enter(row.room);
    auto& banner = make<obj_roomname>();
    banner.room_start();
    stage.run(16);
    EXPECT_EQ(banner.visible, row.shows) << row.room;
    EXPECT_EQ(banner.yi, 30);
  }
  stage.enter("tower_3");
  auto& banner = make<obj_roomname>();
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
  EXPECT_EQ(clock.frame, 4);
  EXPECT_EQ(clock.y, stage.player().y - 70);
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
  EXPECT_EQ(icon.x, view.x + 960 - 24 - 12);
  far.x = 500;
  stage.run(1);
  EXPECT_FALSE(icon.visible);
  remove(far);
  stage.run(1);
  EXPECT_FALSE(icon.alive());
}

TEST_F(Widgets, TheListOfDeliveriesSlidesInAndFadesWhereItCoversThePlayer) {
  auto& list = make<obj_gnome_checklist>();
  stage.run(49);
  EXPECT_EQ(list.yy, 327);
  stage.run(1);
  EXPECT_EQ(list.yy, 326);
  EXPECT_EQ(list.alpha, 1);
  stage.player().x = room_width() - 200;
  stage.run(5);
  EXPECT_NEAR(list.alpha, 0.5, tolerance);
}

TEST_F(Widgets, PumpkinsOfAllLapsCountForTheRank) {
  stage.enter("trickytreat_2");
  auto& counter = make<obj_pumpkincounter>();
  const auto rank_for = [&](int left, int of_earlier_laps) {
    counter.counter = left;
    global.lap_pumpkins = of_earlier_laps;
    stage.run(1);
    return counter.rank;
  };
  for (const auto& [left, rank] : {std::pair{8, 0}, {6, 1}, {4, 2}, {0, 3}}) EXPECT_EQ(rank_for(left, 0), rank) << left;
  global.laps = 1;
  EXPECT_EQ(rank_for(4, 9), 4);
  EXPECT_EQ(rank_for(0, 9), 4);
  EXPECT_EQ(rank_for(1, 10), 4);
  EXPECT_EQ(rank_for(0, 10), 5) << "all pumpkins of two laps should earn the best rank";
  stage.enter("tower_1");
  EXPECT_FALSE(exists<obj_pumpkincounter>());
}

}  // namespace
