#include "enemies/roster/chargers/pudding.h"
#include "level/objects/hazards/haystack.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Puddings = Meetings;

TEST_F(Puddings, ThePuddingLightsHay) {
  auto& hay = make<obj_haystack>(0, 0);
  hay.x += player.x - 120 - hay.box().right;        // its right end is 120 pixels from the player,
  hay.y += player.box().bottom - hay.box().bottom;  // and it lies on the floor
  put<obj_peasanto>(150);
  run_until([&] { return hay.sprite != spr_haystack; });
}

TEST_F(Puddings, ThePuddingBurnsForTwoSecondsAndLaunchesThePlayerUnhurt) {
  auto& pudding = put<obj_peasanto>(150);
  bool launched = false;
  stage.run(2);
  const int burns = frames_until([&] {
    launched |= player.state == states::fireass && player.vsp < -20;
    return pudding.state != states::charge;
  });
  EXPECT_NEAR(burns, 120, 2);
  EXPECT_TRUE(launched);
  EXPECT_FALSE(player.hurted);
}

}  // namespace
