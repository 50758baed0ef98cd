// The dragon of cheese, in its practice room.

#include "enemies/roster/set_pieces/dragon.h"
#include "level/cycle/finds/treasures.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Dragon : testing::Test, Meeting {
  Dragon() : Meeting(room_named("foes_dragon")) {}
};

TEST_F(Dragon, BreathesTwoFlamesAndSetsThePlayerOnFire) {
  constexpr int between_flames = 30;  // frames
  run_until([] { return exists<obj_cheesedragonflames>(); });
  // Counting begins in the frame in which the first flame was seen, so the result is the gap
  // between the two.
  EXPECT_EQ(run_until([] { return count<obj_cheesedragonflames>() == 2; }), between_flames);
  run_until([&] { return player.state == states::fireass; });
}

TEST_F(Dragon, ShakesDownFiveBallsThatStunThePlayer) {
  // Makes the next attack the stomp, so that the test need not wait for the dragon to choose it.
  stage.find<obj_cheesedragon>().stomps_next = true;
  run_until([] { return count<obj_bowlingball>() == 5; });
  run_until([&] { return player.state == states::stunned; });
}

TEST_F(Dragon, DiesOfJunkAndLeavesItsKey) {
  stage.play("right>150 right+slap*10").play("right>520 none*5 slap*2 none");  // takes the junk, and throws it
  run_until([] { return exists<obj_giantkey>(); }, 120);
  // The new start shows that the win is remembered: the key must still be there, and the dragon
  // must not come back.
  restart_room();
  stage.run(3);
  EXPECT_TRUE(exists<obj_giantkey>());
  EXPECT_FALSE(exists<obj_cheesedragon>());
}

}  // namespace
