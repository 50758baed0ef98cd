/*
 * Checks that one frame at a metal detector takes a boxed player's shotgun and leaves him his box.
 */
#include "transformations/metaldetector.h"

#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, AMetalDetectorTakesTheShotgunButNotTheForm) {
  give(s, "box");
  player.shotgunAnim = true;
  make<obj_metaldetector>(player.x, player.y);
  EXPECT_FALSE(s.run(1).player().shotgunAnim);
  EXPECT_TRUE(player.boxxed);
}

}  // namespace
