#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/badrat.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using BadRats = Meetings;

TEST_F(BadRats, ARatsLungeSparesARollingPlayer) {
  auto& rat = put<obj_badrat>(150);
  run_until([&] { return rat.sprite == spr_badrat_attack2; });
  stage.run(4);
  auto& blow = stage.find<obj_forkhitbox>();
  player.state = states::tumble;
  blow.touch(player);
  EXPECT_EQ(player.state, states::tumble);
}

TEST_F(BadRats, ARatWaitsAndDashesForSixteenFrames) {
  be_safe();
  constexpr int waits_for = 50, dashes_for = 16;  // frames
  auto& rat = put<obj_badrat>(150);
  EXPECT_EQ(run_until([&] { return rat.state == states::throw_; }), waits_for);
  run_until([&] { return rat.sprite == spr_badrat_attack2; });
  EXPECT_EQ(run_until([&] { return rat.sprite != spr_badrat_attack2; }), dashes_for);
}

}  // namespace
