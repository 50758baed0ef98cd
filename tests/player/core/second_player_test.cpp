#include "tests/stage.h"

TEST(SecondPlayer, WaitsOutsideTheRoom) {
  Stage stage({"P..", "###"});
  auto& partner = make<obj_player2>(50, 50);
  stage.run(1);
  EXPECT_EQ(partner.x, -1000);
  EXPECT_EQ(partner.y, -1000);
  EXPECT_FALSE(partner.visible);
  EXPECT_EQ(partner.state, states::titlescreen);
}
