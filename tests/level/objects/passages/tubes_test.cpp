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
  mouth.hsp = 1;
  mouth.vsp = 0;
  mouth.room_start();
  obj_player& player = s.player();
  player.x = wall - cell / 2;
  player.y = top + 68;  // his head touches the mouth
  player.state = states::jump;
  s.run(40);
  EXPECT_GT(player.x, wall + cell) << "the player should fly through the tube";
}
