/*
 * Measures by the boss's health when the first blow falls and how many land: 1000 - 20 * 25 - 30
 * leaves 470.
 */
#include "attic/bosses/super_attack.h"

#include "attic/bosses/round_boss.h"
#include "tests/player/moveset/plays.h"

TEST(SuperAttack, RushesAtAnOlderBossAndStrikesItTwentyOneTimes) {
  constexpr int until_rush = 60;  // frames
  constexpr double health = 1000, blows = 20, damage = 25, of_last_blow = 30;
  Stage s(plain);
  obj_player& player = s.player();
  auto& boss = make<par_boss>(player.x + 300, player.y);
  boss.mask = player.mask;
  boss.hp = health;
  begin_super_attack(player, boss);
  // One frame short of the rush, so no blow may have landed yet.
  s.run(until_rush - 1);
  EXPECT_EQ(boss.hp, health);
  s.run(400);
  EXPECT_EQ(boss.hp, health - blows * damage - of_last_blow);
  EXPECT_EQ(player.state, states::normal);
}
