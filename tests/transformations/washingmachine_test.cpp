#include "transformations/washingmachine.h"

#include "tests/player/moveset/plays.h"

static void above_one(obj_player& player) {
  make<obj_washingmachinemount>(player.x, player.y);
  player.y -= 96;
}

TEST(WashingMachine, ThePlayerDropsInHopsAboutAndJumpsOut) {
  // The texts of a row: what it shows, the keys, and the state, speed, pose and height that they lead to (plays.h)
  expect_all({
      {"dropping in", plain, "none*30", "hookshot 0 hookshot2 30 up", above_one},
      {"hopping about", plain, "none*30 right*60", "hookshot 8 hookshot2 28 up", above_one},
      {"jumping out", plain, "none*30 right*30 jump*5", "jump 0 jump 31 up", above_one},
  });
}
