#include "attic/bosses/rounds.h"
#include "tests/player/moveset/plays.h"

constexpr int held_for = 60;  // frames for which both stay at their places at first

// Does what the fight does when its meter is full. There is no fight here.
static void begin_super_attack(obj_player& player, par_boss& boss) {
  boss.hitX = boss.x;
  boss.hitY = boss.y;
  player.state = states::playersuperattack;
  player.superattackstate = SuperAttack::stands;
  player.bossID = boss;
  player.hitLag = held_for;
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
  s.run(held_for - 1);
  EXPECT_EQ(boss.hp, 1000);
  s.run(400);
  constexpr double blows = 20, damage = 25, of_last_blow = 30;
  EXPECT_EQ(boss.hp, 1000 - blows * damage - of_last_blow);
  EXPECT_EQ(player.state, states::normal);
}
