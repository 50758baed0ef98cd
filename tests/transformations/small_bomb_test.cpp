/*
 * Counts throws as rises in the number of bombs: with 100 frames to a bomb, 250 frames have room
 * for three, one after another.
 */
#include "transformations/small_bomb.h"

#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ABombThrowerWaitsWhileAnyBombIsInTheRoom) {
  make<obj_noisebombspawner>(player.x + 600, player.y);
  int thrown = 0, before = 0;
  s.play("none*250", [&](const obj_player&) {
    const int bombs = count<obj_bomb>();
    EXPECT_LE(bombs, 1);
    if (bombs > before) ++thrown;
    before = bombs;
  });
  EXPECT_EQ(thrown, 3) << "each bomb explodes after 100 frames";
}

}  // namespace
