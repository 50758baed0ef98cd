/*
 * Drops the player into a washing machine from above and follows him until he jumps out, then
 * looks at what the landing does to enemies nearby. They have to be thrown up, and to walk
 * normally again later.
 */
#include "transformations/rides/washingmachine.h"

#include "enemies/roster/walkers/slime.h"
#include "tests/player/moveset/plays.h"

static void above_a_machine(obj_player& player) {
  make<obj_washingmachinemount>(player.x, player.y);
  player.y -= 96;
}

TEST(WashingMachine, ThePlayerDropsInHopsAboutAndJumpsOut) {
  // The state of a player in the machine is `hookshot`.
  expect_all({
      {"dropping in", plain, "none*30", "hookshot, speed 0, pose hookshot2, 30 up", above_a_machine},
      {"hopping about", plain, "none*30 right*60", "hookshot, speed 8, pose hookshot2, 28 up", above_a_machine},
      {"jumping out", plain, "none*30 right*30 jump*5", "jump, speed 0, pose jump, 31 up", above_a_machine},
  });
}

TEST(WashingMachine, ThrowsEnemiesUpWhenItLands) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  const Instance& enemy = make(*kind_named("obj_forknight"), player.x + 200, player.y);
  s.run(3);
  // Taken after three frames, when the enemy has settled on the ground.
  const double floor = enemy.y;
  above_a_machine(player);
  double highest = floor;
  // The smallest y is the highest point, and looking at each frame catches a throw that is over
  // before frame 40.
  s.play("none*40", [&](const obj_player&) { highest = std::min<double>(highest, enemy.y); });
  EXPECT_LT(highest, floor - 30) << "the enemy should have been thrown up";
}

TEST(WashingMachine, LetsEnemiesWalkOnAfterwards) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  const auto& slime = make<obj_cheeseslime>(player.x + 200, player.y);
  above_a_machine(player);
  s.play("none*30 left*40 left+jump*5 none*60");  // hops away from the machine, and jumps out
  // The slime's state says something about the time afterwards only if the player has really left
  // the machine.
  ASSERT_EQ(player.state, states::normal);
  EXPECT_EQ(states::name(slime.state), "walk");
}
