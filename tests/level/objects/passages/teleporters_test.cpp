/*
 * Lets a player grab a load, teleports him and checks that he ends in the normal state.
 */
#include "level/objects/passages/teleporters.h"

#include "tests/player/moveset/plays.h"

TEST(Teleporter, LeavesTheLoadBehindAndThePlayerWithFreeHands) {
  for (const char* load : {"obj_cheeseslime", "obj_junk", "obj_pizzagoblinbomb"}) {
    Stage s(plain);
    obj_player& player = s.run(3).player();
    make(*kind_named(load), player.x + 80, player.y);
    s.play("right+slap*20 none*20");
    ASSERT_TRUE(player.in(states::grab, states::bombgrab)) << load;
    // Only this one is marked as a start; the other, 300 pixels to the right, is left as the far
    // end.
    make<obj_teleporter>(player.x, player.y + 20).start = true;
    make<obj_teleporter>(player.x + 300, player.y + 20);
    s.play("none?teleport none*60");
    EXPECT_EQ(states::name(player.state), "normal") << load;
  }
}
