/*
 * One frame must take a second player from inside the room to his waiting place, hidden and idle.
 */
#include "tests/stage.h"

TEST(SecondPlayer, WaitsOutsideTheRoom) {
  Stage stage({"P..", "###"});
  auto& partner = make<obj_player2>(50, 50);
  stage.run(1);
  constexpr double outside_every_room = -1000;
  EXPECT_EQ(partner.x, outside_every_room);
  EXPECT_EQ(partner.y, outside_every_room);
  EXPECT_FALSE(partner.visible);
  EXPECT_EQ(partner.state, states::titlescreen);
}
