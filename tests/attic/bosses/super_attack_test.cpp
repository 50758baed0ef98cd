#include "attic/bosses/round_boss.h"
#include "tests/player/moveset/plays.h"

static void begin_super_attack(obj_player& player, par_boss& boss) {
  boss.hitX = boss.x;
  boss.hitY = boss.y;
  player.state = states::playersuperattack;
  player.superattackstate = states::transitioncutscene;
  player.bossID = boss;
  player.hitLag = 60;
  player.hitX = player.x;
  player.hitY = player.y;
}

TEST(SuperAttack, RushesAtAnOlderBossAndStrikesItTwentyOneTimes) {
  Stage s(plain);
  obj_player& player = s.player();
  auto& boss = make<par_boss>(player.x + 300, player.y);
  boss.mask = player.mask;
  boss.hp = 1000;
  begin_super_attack(player, boss);
  s.run(59);
  EXPECT_EQ(boss.hp, 1000);
  s.run(400);
  EXPECT_EQ(boss.hp, 1000 - 20 * 25 - 30) << "twenty blows, and a harder one";
  EXPECT_EQ(player.state, states::normal);
}
