#include "attic/enemies/balls.h"

#include "global.h"
#include "level/objects/movers/bouncers.h"
#include "level/objects/movers/water.h"
#include "level/objects/toys/golf_course.h"
#include "tests/stage.h"

namespace {

TerrainText green() {
  TerrainText rows(15, "#" + std::string(78, '.') + "#");
  rows[13][5] = 'P';
  rows[14] = std::string(80, '#');
  return rows;
}

struct OlderBall : testing::Test {
  Stage s{green()};
  obj_player1& player = s.run(2).player();
};

TEST_F(OlderBall, IsAimedAndDrivenIntoTheHole) {
  const auto& older = make<obj_pizzaballOLD>(player.x + 90, 402);
  make<obj_ballgoal>(700, 352);
  s.play("slap none?golf left none*30");
  EXPECT_LT(older.x, player.x);
  EXPECT_EQ(global.golfhit, 0);
  s.play("right none slap none?normal none*40");
  EXPECT_FALSE(exists<obj_pizzaballOLD>());
  EXPECT_TRUE(exists<obj_onebyone>()) << "slices of pizza fall for a hole";
}

TEST_F(OlderBall, GoesWithBalloonAndCurrent) {
  const auto& balloon = make<obj_balloon>(900, 200);
  const auto& popper = make<obj_pizzaballOLD>(900, 200);
  make<obj_current>(1500, 448).scale_x = -4;
  const auto& swimmer = make<obj_pizzaballOLD>(1450, 402);
  s.run(3);
  EXPECT_FALSE(balloon.visible);
  EXPECT_LT(popper.vsp, -12);
  EXPECT_TRUE(swimmer.kicked);
  EXPECT_LT(swimmer.x, 1440);
}

}  // namespace
