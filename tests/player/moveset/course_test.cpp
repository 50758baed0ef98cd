#include "tests/stage.h"

// Dash is held from the first to the last frame; down only under the low ceiling.
TEST(Course, ARunKeepsItsSpeedToTheWallAtItsEnd) {
  Stage s(room_named("moves"));
  double speed = 0;
  s.play("none right+attack*282 right+attack+down*25 right+attack*220", [&](const obj_player& player) {
    EXPECT_GE(player.movespeed, speed) << states::name(player.state) << " at " << player.x << ", " << player.y;
    speed = player.movespeed;
  });
  EXPECT_GE(speed, 20);
  s.play("right+attack*5");
  EXPECT_EQ(s.player().sprite, s.player().spr_hitwall);
  EXPECT_GT(s.player().x, 8400);
}
