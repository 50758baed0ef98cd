#include "attic/bosses/round_boss.h"
#include "tests/player/moveset/plays.h"

TEST(SuperAttack, RushesAtAnOlderBossAndStrikesItTwentyOneTimes) {
  Stage s(plain);
  obj_player& player = s.player();
  auto& boss = make<par_boss>(player.x + 300, player.y);
  boss.mask = player.mask;
  boss.hitX = boss.x;
  boss.hitY = boss.y;
  boss.hp = 1000;
  player.state = states::playersuperattack;
  player.superattackstate = states::transitioncutscene;
  player.bossID = boss;
  player.hitLag = 60;
  player.hitX = player.x;
  player.hitY = player.y;
  s.run(59);
  EXPECT_EQ(boss.hp, 1000);
  s.run(400);
  EXPECT_EQ(boss.hp, 1000 - 20 * 25 - 30);
  EXPECT_EQ(player.state, states::normal);
}
