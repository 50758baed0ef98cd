#include "attic/enemies/balls.h"

#include "global.h"
#include "level/objects/movers/bouncers.h"
#include "level/objects/movers/water.h"
#include "level/objects/toys/golf/course.h"
#include "tests/stage.h"

namespace {

constexpr double green = 14 * 32, on_green = green - floor_below;  // y of the ground, and of a ball that lies there

// A long golf course, with the player at its left end
TerrainText course() {
  TerrainText rows(15, "#" + std::string(78, '.') + "#");
  rows[13][5] = 'P';
  rows[14] = std::string(80, '#');
  return rows;
}

struct OlderBall : testing::Test {
  Stage stage{course()};
  obj_player1& player = stage.run(2).player();
};

TEST_F(OlderBall, ChangesSidesWithThePlayerAndIsDrivenIntoTheHole) {
  const auto& ball = make<obj_pizzaballOLD>(player.x + 90, on_green);
  constexpr double hole = 700;  // x, a stroke away from the player
  make<obj_ballgoal>(hole, on_green - 50);
  stage.play("slap none?golf");  // a grab dash tees the ball up
  stage.play("left none*30");
  EXPECT_LT(ball.x, player.x) << "the player has turned round, and the ball lies before him again";
  EXPECT_EQ(global.golfhit, 0) << "no stroke yet";
  stage.play("right none slap none?normal none*40");
  EXPECT_FALSE(exists<obj_pizzaballOLD>());
  EXPECT_TRUE(exists<obj_onebyone>()) << "slices of pizza should fall for a hole";
}

TEST_F(OlderBall, PopsABalloonAndIsThrownUp) {
  const auto& balloon = make<obj_balloon>(player.x + 400, on_green - 200);
  const auto& ball = make<obj_pizzaballOLD>(balloon.x, balloon.y);
  stage.run(3);
  EXPECT_FALSE(balloon.visible) << "the balloon should have popped";
  constexpr double fast_rise = -12;
  EXPECT_LT(ball.vsp, fast_rise);
}

TEST_F(OlderBall, GoesWithACurrent) {
  constexpr double start = 1450;
  make<obj_current>(start + 50, green).scale_x = -4;  // flows to the left, below the ball
  const auto& ball = make<obj_pizzaballOLD>(start, on_green);
  stage.run(3);
  EXPECT_TRUE(ball.kicked);
  EXPECT_LT(ball.x, start - 10);
}

}  // namespace
