// The hen with the dynamite

#include "enemies/roster/chargers/chicken.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blows/blasts.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Hens = Meetings;

TEST_F(Hens, AHenSleepsUntilThePlayerIsNearAndRunsAwayFromHim) {
  be_safe();
  auto& hen = put<obj_banditochicken>(410);
  stage.run(20);
  EXPECT_EQ(hen.sprite, spr_banditochicken_sleep);
  player.x += 20;
  run_until([&] { return hen.state == states::charge; });
  EXPECT_EQ(hen.facing(), 1);
  EXPECT_EQ(run_until([] { return exists<obj_banditochicken_dynamite>(); }), hen.frames_to_throw);
}

TEST_F(Hens, AHensDynamiteSparesHerAndRatBlocks) {
  be_safe();
  auto& hen = put<obj_banditochicken>(390);
  run_until([] { return exists<obj_banditochicken_dynamite>(); });
  EXPECT_GE(run_until([] { return exists<obj_canonexplosion>(); }), 60);
  auto& blast = stage.find<obj_canonexplosion>();
  auto& rats = make<obj_ratblock>(player.x - 400, player.y - 300);
  blast.x = rats.x;
  blast.y = rats.y;
  stage.run(2);
  EXPECT_TRUE(rats.alive());
  blast.x = hen.x;
  blast.y = hen.y;
  stage.run(2);
  EXPECT_TRUE(hen.alive());
}

}  // namespace
