// A check of the ruin that its played runs (rooms/ruin/) do not make

#include "global.h"
#include "tests/stage.h"

namespace {

// In pizza time, mini pillars shut the shaft above the spring. Under them, the spring threw the player up for good.
TEST(Ruin, TheSpringUnderTheShutShaftHoldsNobody) {
  Stage s(room_named("ruin_3"));
  s.run(2);
  global.panic = true;
  global.fill = 4000;
  constexpr double floor = 1170;
  obj_player& player = s.player();
  player.x = 1600;  // left of the spring
  player.y = floor;
  s.play("right*60 left*60");
  EXPECT_LT(player.x, 1600);
}

}  // namespace
