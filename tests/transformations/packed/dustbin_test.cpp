#include "transformations/packed/dustbin.h"

#include "tests/transformations/in_a_hall.h"

namespace {

TEST_F(InAHall, ADustbinReleasesAPlayerWhoWasHurt) {
  auto& bin = make<obj_trash>(player.x, player.y);
  s.play("none?trashstart none*5");  // inside the bin
  player.scr_hurtplayer(bin);
  s.play("none*30", [](const obj_player& hurt) { EXPECT_NE(hurt.state, states::trashjump) << "the bin threw him up"; });
  s.play("none?normal");  // fails if he never gets up
}

}  // namespace
