/*
 * Checks that a tube's mouth catches a player who touches it from below, and that an exit lets him
 * out without gaining speed.
 */
#include "level/objects/passages/tubes.h"

#include "tests/stage.h"

TEST(TubeMouth, DrawsInAPlayerWhoComesUpTheWallBelowIt) {
  constexpr double wall = 8 * cell, top = 2 * cell;  // the mouth lies half in the wall, as in the sewer
  Stage s({"........####",
           "........####",
           "........####",
           "........####",
           "........####",
           "........####",
           "P.......####",
           "############"});
  auto& mouth = make<obj_tubeenter>(wall - cell, top);
  // The direction, here to the right into the wall, is set before room_start so that it is known
  // there.
  mouth.hsp = 1;
  mouth.vsp = 0;
  mouth.room_start();
  obj_player& player = s.player();
  player.x = wall - cell / 2;
  player.y = top + 68;  // his head touches the mouth
  player.state = states::jump;
  s.run(40);
  // This lies a whole cell inside the solid blocks, where walking or jumping could not bring him.
  EXPECT_GT(player.x, wall + cell) << "the player should fly through the tube";
}

TEST(TubeMouth, LetsThePlayerFallOutAtASteadySpeed) {
  Stage s({".......", ".......", ".......", ".......", ".......", ".......", ".......", "P......", "#######"});
  auto& mouth = make<obj_tubeexitdownexit>(2 * cell, cell);
  mouth.room_start();
  obj_player& player = s.player();
  player.x = mouth.x;
  player.y = mouth.y;
  player.state = states::tube;
  run_until(s, [&] { return player.state == states::freefall; });
  // Checks while he still overlaps the mouth; after that he may fall faster than 10.
  for (; mouth.overlaps(player); s.run(1)) EXPECT_EQ(player.vsp, 10);
}
