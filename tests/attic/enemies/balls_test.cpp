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

constexpr double on_green = 402;  // y of a ball that lies there

struct OlderBall : testing::Test {
  Stage s{green()};
  obj_player1& player = s.run(2).player();
};

TEST_F(OlderBall, IsAimedAndDrivenIntoTheHole) {
  const auto& older = make<obj_pizzaballOLD>(player.x + 90, on_green);
  constexpr double a_stroke_away = 700;
  make<obj_ballgoal>(a_stroke_away, on_green - 50);
  s.play("slap none?golf left none*30");  // a grab tees the ball up. It changes sides as the player turns round
  EXPECT_LT(older.x, player.x);
  EXPECT_EQ(global.golfhit, 0);
  s.play("right none slap none?normal none*40");  // back again, and the stroke
  EXPECT_FALSE(exists<obj_pizzaballOLD>());
  EXPECT_TRUE(exists<obj_onebyone>()) << "slices of pizza should fall for a hole";
}

TEST_F(OlderBall, PopsABalloonAndIsThrownUp) {
  const auto& balloon = make<obj_balloon>(player.x + 400, on_green - 200);
  const auto& ball = make<obj_pizzaballOLD>(balloon.x, balloon.y);
  s.run(3);
  EXPECT_FALSE(balloon.visible);
  EXPECT_LT(ball.vsp, -12);
}

TEST_F(OlderBall, GoesWithACurrent) {
  constexpr double start = 1450;
  make<obj_current>(start + 50, on_green + 46).scale_x = -4;  // below the ball, to the left
  const auto& ball = make<obj_pizzaballOLD>(start, on_green);
  s.run(3);
  EXPECT_TRUE(ball.kicked);
  EXPECT_LT(ball.x, start - 10);
}

}  // namespace
