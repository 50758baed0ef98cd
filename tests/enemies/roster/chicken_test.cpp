// The chicken with the dynamite

#include "enemies/roster/chargers/chicken.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blows/blasts.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Chicken : Meetings {
  static constexpr double sight = 400;  // pixels
  Chicken() { be_safe(); }
};

TEST_F(Chicken, SleepsUntilThePlayerIsNearAndRunsAwayFromHim) {
  // At 410 pixels it is just out of sight. The player's step of 20 brings him to 390, which wakes
  // it.
  auto& chicken = put<obj_banditochicken>(sight + 10);
  stage.run(20);
  EXPECT_EQ(chicken.sprite, spr_banditochicken_sleep);
  player.x += 20;
  run_until([&] { return chicken.state == states::charge; });
  EXPECT_EQ(chicken.facing(), 1);
  // The count starts when the charge does, so it can be compared with the chicken's own
  // `frames_to_throw`.
  EXPECT_EQ(run_until([] { return exists<obj_banditochicken_dynamite>(); }), chicken.frames_to_throw);
}

TEST_F(Chicken, ThrowsDynamiteThatSparesItAndRatBlocks) {
  auto& chicken = put<obj_banditochicken>(sight - 10);
  run_until([] { return exists<obj_banditochicken_dynamite>(); });
  constexpr int shortest_flight = 60;  // frames
  EXPECT_GE(run_until([] { return exists<obj_canonexplosion>(); }), shortest_flight);
  auto& blast = stage.find<obj_canonexplosion>();
  // Carries the same blast onto each target and gives it two frames to do harm. The blast must
  // therefore last through both checks, and the reference to it stays in use until the second one
  // ends.
  auto withstands_blast = [&](const Instance& target) {
    blast.x = target.x;
    blast.y = target.y;
    stage.run(2);
    return target.alive();
  };
  EXPECT_TRUE(withstands_blast(make<obj_ratblock>(player.x - 400, player.y - 300)));
  EXPECT_TRUE(withstands_blast(chicken));
}

}  // namespace
