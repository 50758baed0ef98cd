// Piranhas that hop, and those that fly.

#include "enemies/roster/set_pieces/piranha.h"
#include "global.h"
#include "level/objects/blows/missiles.h"
#include "tests/enemies/roster/meeting.h"

namespace {

TEST(Piranha, ASignReleasesTwoWhichPayNothing) {
  Meeting s(room_named("foes_hazards"));
  destroy_all<obj_piraneapple>();  // those that the room itself has
  const int points = global.collect;
  s.player.x = s.stage.find<obj_piraneapple_sign>().x;
  constexpr double in_water = 434;
  s.player.y = in_water;
  s.stage.run(20);
  EXPECT_EQ(count<obj_piraneapple>(), 2);
  destroy(s.stage.find<obj_piraneapple>());
  EXPECT_EQ(global.collect, points);
  s.run_until([&] { return s.player.state == states::hurt; }, 120);
}

TEST(Piranha, PrefersAHamToThePlayer) {
  Meeting s;
  const auto& fish = s.put<obj_piraneapple>(300);
  s.put<obj_ham>(500);
  s.stage.run(30);
  EXPECT_GT(fish.x, s.player.x + 400) << "the piranha should have hopped away from the player, to the ham";
}

TEST(Piranha, DiesOfAParry) {
  Meeting s;
  auto& fish = s.put<obj_piraneapple>(300);
  constexpr double leaps_from = 150;  // pixels
  s.run_until([&] { return fish.x - s.player.x < leaps_from; });
  s.stage.tap(Key::taunt);
  s.run_until([&] { return !fish.alive(); }, 10);
  EXPECT_FALSE(s.player.hurted);
}

// The flying piranha is a missile with another picture.
TEST(Piranha, TheFlyingPiranhaBitesAndFliesOn) {
  Meeting s;
  s.put<obj_pineappleprojectilespawn>(200);
  s.run_until([&] { return s.player.state == states::hurt; });
  s.stage.run(2);
  EXPECT_TRUE(exists<obj_bazooka>());
}

TEST(Piranha, AShotKillsTheFlyingPiranha) {
  Meeting s;
  s.put<obj_pineappleprojectilespawn>(200);
  s.run_until([] { return exists<obj_bazooka>(); });
  auto& fish = s.stage.find<obj_bazooka>();
  make<obj_shotgunbullet>(fish.x, fish.y).spd = 0;
  s.stage.run(2);
  EXPECT_FALSE(exists<obj_bazooka>());
  EXPECT_EQ(global.combo, 1);
}

}  // namespace
