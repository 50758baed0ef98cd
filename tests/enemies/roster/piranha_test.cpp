// Piranhas that hop, and those that fly.

#include "enemies/roster/set_pieces/piranha.h"
#include "global.h"
#include "level/objects/blows/missiles.h"
#include "tests/enemies/roster/meeting.h"

namespace {

TEST(PiranhaSign, ReleasesTwoThatBiteAndPayNothing) {
  Meeting s(room_named("foes_hazards"));
  destroy_all<obj_piraneapple>();  // those that the room itself has
  // The points are noted before the kill, so that the check after it does not depend on what the
  // count was when the room began.
  const int points = global.collect;
  constexpr double on_the_floor = 434;  // y
  s.player.x = s.stage.find<obj_piraneapple_sign>().x;
  s.player.y = on_the_floor;
  s.stage.run(20);
  EXPECT_EQ(count<obj_piraneapple>(), 2);
  destroy(s.stage.find<obj_piraneapple>());
  EXPECT_EQ(global.collect, points);
  // One of the two is gone by now, so the one that is left has 120 frames in which to bite.
  s.run_until([&] { return s.player.state == states::hurt; }, 120);
}

using Piranha = Meetings;

TEST_F(Piranha, PrefersAHamToThePlayer) {
  const auto& fish = put<obj_piraneapple>(300);
  put<obj_ham>(500);
  stage.run(30);
  // The piranha starts 300 pixels from the player, so it has to have gone more than 100 towards
  // the ham, which lies at 500.
  EXPECT_GT(fish.x, player.x + 400) << "the piranha should have hopped away from the player, to the ham";
}

TEST_F(Piranha, DiesOfAParry) {
  auto& fish = put<obj_piraneapple>(300);
  constexpr double leaps_from = 150;  // pixels
  run_until([&] { return fish.x - player.x < leaps_from; });
  stage.tap(Key::taunt);
  run_until([&] { return !fish.alive(); }, 10);
  EXPECT_FALSE(player.hurted);
}

TEST_F(Piranha, TheFlyingPiranhaBitesAndFliesOn) {
  put<obj_pineappleprojectilespawn>(200);
  run_until([&] { return player.state == states::hurt; });
  stage.run(2);
  EXPECT_TRUE(exists<FlyingPiranha>());
}

TEST_F(Piranha, AShotKillsTheFlyingPiranha) {
  put<obj_pineappleprojectilespawn>(200);
  run_until([] { return exists<FlyingPiranha>(); });
  auto& fish = stage.find<FlyingPiranha>();
  // The bullet is made on the fish itself and has no speed, so the hit does not depend on aim or
  // on flight.
  make<obj_shotgunbullet>(fish.x, fish.y).spd = 0;
  stage.run(2);
  EXPECT_FALSE(exists<FlyingPiranha>());
  EXPECT_EQ(global.combo, 1);
}

}  // namespace
