#include "player/core/player.h"
#include "tests/stage.h"

TEST(SecondPlayer, WaitsOutsideTheRoom) {
  Stage stage({"P..", "###"});
  auto& partner = make<obj_player2>(50, 50);
  stage.run(1);
  EXPECT_TRUE(partner.x == -1000 && partner.y == -1000 && !partner.visible);
  EXPECT_EQ(partner.state, states::titlescreen);
}
