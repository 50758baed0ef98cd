// Boulder and cannon, which take no notice of the player.

#include "enemies/roster/set_pieces/boulder.h"
#include "enemies/roster/set_pieces/cannon.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "presentation/camera.h"
#include "tests/enemies/roster/meeting.h"

namespace {

TEST(Boulder, ASlamWakesItAndItBreaksTheWallBelowTheSlope) {
  Meeting s(room_named("foes_hazards"));
  auto& boulder = s.stage.find<obj_boulder>();
  s.stage.run(60);
  ASSERT_FALSE(boulder.active);
  const int blocks = count<obj_destructibles>(), blocks_of_wall = 4;
  constexpr auto slam = "jump*20 down*30 none";
  s.stage.play(slam);
  constexpr double below_slope = 27 * cell;
  s.run_until([&] { return boulder.x > below_slope; });
  EXPECT_GT(boulder.b_movespeed, 6);
  EXPECT_LE(count<obj_destructibles>(), blocks - blocks_of_wall);
  s.run_until([] { return !exists<obj_noisedynamite>(); });
  s.run_until([&] { return boulder.facing() < 0; });
}

TEST(Boulder, WakesWhenTheViewShakesByTenPixelsButNotByNine) {
  Meeting s;
  auto& boulder = s.put<obj_boulder>(200);
  for (int pixels : {9, 10}) {
    shake(pixels, 30);
    s.stage.run(2);
    EXPECT_EQ(boulder.active, pixels == 10);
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

TEST(Cannon, FiresEveryHundredFramesWhenItsRoomSetsNoPause) {
  Meeting s;
  auto& cannon = s.put<obj_autocanon>(100);
  cannon.cooldownmax = 0;
  EXPECT_NE(cannon.complaint(), "");
  s.stage.run(1);
  s.run_until([] { return !exists<obj_canongoblinbomb>(); });
  s.run_until([] { return exists<obj_canongoblinbomb>(); });
  destroy_all<obj_canongoblinbomb>();
  EXPECT_EQ(s.run_until([] { return exists<obj_canongoblinbomb>(); }), 100);
}

TEST(Cannon, NothingPilesUpInTenMinutes) {
  Meeting s;
  s.be_safe();
  s.put<obj_autocanon>(-100);
  s.put<obj_autocanon>(100, 600).cooldownrandom = true;  // this one fires over the wall and out of the room
  constexpr int minute = 3600;  // frames
  auto most_in_a_minute = [&] {
    int most = 0;
    for (int frame = 0; frame < minute; ++frame) {
      most = std::max(most, count<Instance>());
      s.stage.run(1);
    }
    return most;
  };
  constexpr int passing_effects = 10;  // that may be there more than in the first minute
  const int at_first = most_in_a_minute();
  s.stage.run(8 * minute);
  EXPECT_LE(most_in_a_minute(), at_first + passing_effects);
}

}  // namespace
