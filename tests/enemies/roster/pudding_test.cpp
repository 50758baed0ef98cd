#include "enemies/roster/chargers/pudding.h"
#include "level/objects/hazards/haystack.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Puddings = Meetings;
constexpr double beside_player = 150;  // pixels, from where a pudding attacks at once

TEST_F(Puddings, ThePuddingLightsHay) {
  auto& hay = make<obj_haystack>(0, 0);
  hay.x += player.x - 120 - hay.box().right;        // its right end is 120 pixels from the player,
  hay.y += player.box().bottom - hay.box().bottom;  // and it lies on the floor
  put<obj_peasanto>(beside_player);
  run_until([&] { return hay.sprite != spr_haystack; });
}

TEST_F(Puddings, ThePuddingBurnsForTwoSecondsAndHurtsNobody) {
  const auto& pudding = put<obj_peasanto>(beside_player);
  EXPECT_NEAR(frames_in(pudding, states::charge), 120, 2);
  EXPECT_FALSE(player.hurted);
}

TEST_F(Puddings, ThePuddingSendsThePlayerUp) {
  put<obj_peasanto>(beside_player);
  run_until([&] { return player.state == states::fireass; });
  EXPECT_LT(player.vsp, -20);
}

}  // namespace
