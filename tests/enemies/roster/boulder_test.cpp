/*
 * Takes boulders through waking, rolling and turning. The first test plays one long run in a
 * practice room, where each step builds on the one before: the boulder sleeps, a slam wakes it,
 * and then it breaks through blocks and dynamite and turns round. The other two each put a boulder
 * beside the player and check a single rule.
 */
#include "enemies/roster/set_pieces/boulder.h"

#include "level/objects/blocks/blocks.h"
#include "presentation/camera.h"
#include "tests/enemies/roster/meeting.h"

TEST(Boulder, WokenByASlamRollsThroughBlocksAndDynamiteAndTurnsAtTheWall) {
  Meeting s(room_named("foes_hazards"));
  auto& boulder = s.stage.find<obj_boulder>();
  s.stage.run(60);
  ASSERT_FALSE(boulder.active);
  const int blocks = count<obj_destructibles>(), blocks_of_wall = 4;
  constexpr auto slam = "jump*20 down*30 none";
  s.stage.play(slam);
  constexpr double below_slope = 27 * cell, usual_speed = 6;  // x, and pixels a frame
  s.run_until([&] { return boulder.x > below_slope; });
  EXPECT_GT(boulder.b_movespeed, usual_speed);
  EXPECT_LE(count<obj_destructibles>(), blocks - blocks_of_wall);
  s.run_until([] { return !exists<obj_noisedynamite>(); });
  s.run_until([&] { return boulder.facing() < 0; });
}

TEST(Boulder, WakesWhenTheViewShakesByTenPixelsButNotByNine) {
  Meeting s;
  auto& boulder = s.put<obj_boulder>(200);
  // The order matters: 9 comes first because the boulder is the same in both rounds, and one
  // already woken by 10 could not show that 9 leaves it asleep.
  for (int pixels : {9, 10}) {
    shake(pixels, 30);
    s.stage.run(2);
    EXPECT_EQ(boulder.active, pixels == 10) << pixels;
  }
}

TEST(Boulder, RollsAwayFromAPlayerWhoStompsIt) {
  Meeting s;
  auto& boulder = s.put<obj_boulder>(10);
  s.player.y -= 90;
  s.run_until([&] { return boulder.state == states::stun; });
  s.run_until([&] { return boulder.state == states::walk; }, 40);
  EXPECT_EQ(boulder.facing(), 1);
}
