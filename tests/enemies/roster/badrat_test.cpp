/*
 * Checks two rules of a rat put beside the player: the box of its blow leaves a tumbling player
 * alone, and its dash lasts 16 frames after a wait of 50.
 */
#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/chargers/badrat.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct BadRat : Meetings {
  obj_badrat& rat = put<obj_badrat>(150);
  bool dashes() const { return rat.sprite == spr_badrat_attack2; }
};

TEST_F(BadRat, SparesARollingPlayer) {
  run_until([&] { return dashes(); });
  stage.run(4);
  // The test calls `touch` itself, so the result does not depend on where the two stand.
  auto& blow = stage.find<obj_forkhitbox>();
  ASSERT_TRUE(blow.hit) << "the blow should have become harmful";
  player.state = states::tumble;
  blow.touch(player);
  EXPECT_EQ(player.state, states::tumble);
}

TEST_F(BadRat, WaitsAndDashesForSixteenFrames) {
  be_safe();
  constexpr int waits_for = 50, dashes_for = 16;  // frames
  EXPECT_EQ(run_until([&] { return rat.state == states::throw_; }), waits_for);
  run_until([&] { return dashes(); });
  EXPECT_EQ(run_until([&] { return !dashes(); }), dashes_for);
}

}  // namespace
