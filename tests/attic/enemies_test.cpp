#include "attic/enemies/foes.h"
#include "attic/enemies/pieces.h"
#include "enemies/roster/walkers/slime.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using OlderFoes = Meetings;

TEST_F(OlderFoes, TheTankLetsOutSlimesUntilAThrownOneEndsIt) {
  be_safe();
  at<obj_trashOLD>(-300);
  const Ref<obj_tankOLD> tank = at<obj_tankOLD>(390);
  EXPECT_GE(frames_until([] { return exists<obj_cheeseslime>(); }, 900), 0);
  auto& thrown = make<obj_cheeseslime>(tank->x, tank->y - 30);
  thrown.be_thrown_back(0, 2);
  thrown.thrown = true;
  stage.run(2);
  EXPECT_FALSE(tank);
}

TEST_F(OlderFoes, TheFallingCheeseTakesOnlyAPlayerWithinReach) {
  for (const auto& [state, taken] : {std::pair{states::actor, false}, {states::normal, true}}) {
    player.state = state;
    at<obj_stickycheeseprojectile>(0);
    stage.run(2);
    EXPECT_EQ(player.is(traits::cheesed), taken) << states::name(state);
  }
}

}  // namespace
