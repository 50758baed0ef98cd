#include "level/objects/solids.h"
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

// Walking, running, rolling and skidding, from every pixel before it.
TEST(Course, AStepOfFourPixelsStopsNobody) {
  for (const char* keys : {"right*50", "right+attack*50", "right+attack*70", "right+attack*20 right+attack+down*30"})
    for (int off = 0; off < 16; ++off) {
      Stage s({"P..........................", "###########################"});
      make<obj_solid>(200 + off, 28).scale_x = 30;
      s.play(keys);
      EXPECT_EQ(s.player().y, 32 - 46 - 4) << keys << ", " << off << " pixels on";
      EXPECT_GE(s.player().movespeed, 6) << keys << ", " << off << " pixels on";
    }
}
