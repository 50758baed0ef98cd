#include "transformations/form.h"

#include "level/objects/blocks/special_blocks.h"
#include "tests/player/moveset/plays.h"

namespace {

TEST(Givers, LeaveAloneWhoIsBeyondReach) {
  for (const char* giver : {"obj_cheeseblob", "obj_cheeseball", "obj_stickycheeseprojectile", "obj_bombexplosion",
                            "obj_kentukykenny_projectile", "obj_farmerbaddie3_projectile"})
    for (const int state : {states::normal, states::teleport, states::secretportal, states::actor, states::gameover}) {
      Stage s(plain);
      obj_player& player = s.run(3).player();
      player.state = state;
      make(*kind_named(giver), player.x, player.y);
      EXPECT_EQ(s.run(2).player().state == state, state != states::normal) << giver << ", " << states::name(state);
    }
}

TEST(Blast, EndsAtTheShutSideOfAOneWayBlock) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  make<obj_onewaybigblock>(player.x + 200, player.box().bottom - 63);
  make<obj_bombexplosion>(player.x - 30, player.y);
  EXPECT_EQ(s.play("none?bombpepside none*90").player().state, states::normal);
  EXPECT_TRUE(exists<obj_onewaybigblock>());
}

}  // namespace
