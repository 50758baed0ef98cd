/*
 * Checks what a pepper flight leaves behind when it ends, and how it rebounds off blocks.
 */
#include "level/objects/blocks/blocks.h"
#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, AHurtPlayerIsSafeForASecondAfterHisFlightWithAPepper) {
  give(s, "pepper");
  player.hurted = true;
  s.play("none?normal none*50");
  EXPECT_TRUE(player.hurted);
  // A second is 60 frames: after 50 he is still protected, after 65 no longer.
  EXPECT_FALSE(s.run(15).player().hurted);
}

TEST_F(InAHall, AFlightWithAPepperReboundsHigherOffTwoBlocksThanOffOne) {
  for (const int blocks : {1, 2}) {
    give(s, "pepper");
    run_until(s, [&] { return player.vsp > 5; });
    // Centres the row under him: one block starts half a cell to his left, two start a whole cell
    // to his left and at his own x.
    for (int i = 0; i < blocks; ++i)
      make<obj_destroyable>(player.x + (i - blocks / 2.0) * cell, player.box().bottom + cell);
    run_until(s, [] { return !exists<obj_destroyable>(); });
    const double push = blocks == 1 ? -11 : -14;
    EXPECT_EQ(player.vsp, push + player.grav);
    s.play("none?normal");
  }
}

}  // namespace
