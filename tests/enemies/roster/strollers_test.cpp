// Clown, sausage man, weenies, clerk and grandpa.

#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/clownmato.h"
#include "enemies/roster/walkers/earlier.h"
#include "enemies/roster/walkers/sausageman.h"
#include "enemies/roster/walkers/weenie.h"
#include "global.h"
#include "level/objects/movers/conveyors.h"
#include "tests/enemies/hall.h"
#include "tests/enemies/roster/bout.h"

namespace {

TEST(Clown, BumpsWhoRunsAndFallsToWhoIsFaster) {
  Bout s;
  auto& clown = s.put<obj_clownmato>(300);
  s.hold(Key::right, Key::attack);
  s.until([&] { return clown.vsp = 0, s.he.state == states::bump; });  // it stays down, in his way
  EXPECT_EQ(clown.state, states::bump);
  EXPECT_LT(s.he.hsp, 0);
  s.release().run(30);
  EXPECT_EQ(clown.state, states::walk);

  s.he.x = clown.x - 20, s.he.y = clown.y;
  s.he.state = states::mach3, s.he.movespeed = 12, s.he.instakillmove = true;
  s.hold(Key::right, Key::attack).run(20);
  EXPECT_FALSE(exists<obj_clownmato>());
}

TEST(SausageMan, HisTinThrowsAGloveThatHurtsOrIsSentBack) {
  for (bool parries : {false, true}) {
    Bout s;
    auto& man = s.put<obj_sausageman>(200);
    man.whoopass = true;
    destroy(man);
    s.until([] { return exists<obj_whoophand>(); });
    if (!parries) {
      s.until([&] { return s.he.state == states::hurt; });
      continue;
    }
    s.put<obj_sausageman>(330).movespeed = 0;
    s.parry(s.find<obj_whoophand>());
    s.until([] { return !exists<obj_sausageman>(); });
    s.until([] { return !exists<obj_whoophand>(); });
    EXPECT_FALSE(s.he.hurted);
  }
}

TEST(Weenie, OneStompSetsFiveRollingAndThreeAreGround) {
  Bout s("foes_strollers");
  const auto& last = *nth<obj_weenie>(0);
  s.he.x = last.x - 4, s.he.y = last.y - 120;
  for (auto& weenie : all<obj_weenie>()) weenie.scale_x = 1;
  IdList rolled;
  s.he.x += 30;
  s.until([&] {
    for (auto& weenie : all<obj_weenie>())
      if (weenie.state == states::tumble) rolled.add(weenie.id());
    return rolled.size() == 5;
  });
  s.run(600);
  EXPECT_EQ(count<obj_weenie>(), 2);
  EXPECT_FALSE(s.he.hurted);
}

TEST(Weenie, RollsOnceForAStunAndSurvivesEveryBlow) {
  Bout s;
  auto& weenie = s.put<obj_weenie>(60);
  s.play("right+slap*12 none*10 slap*2 none");
  s.until([&] { return weenie.state == states::tumble; });
  EXPECT_EQ(s.until([&] { return weenie.state != states::tumble; }), 99);
  s.run(5);
  EXPECT_EQ(weenie.state, states::walk);
}

TEST(Clerk, IsWorthAStepOfTheComboAndNoPoints) {
  Bout s;
  s.put<obj_clerk>(80);
  s.play("right*40");
  ASSERT_TRUE(exists<obj_clerk>());
  s.play("left+slap*30");
  EXPECT_FALSE(exists<obj_clerk>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.collect, 0);
}

TEST(Grandpa, PunchesWhoStillBlinksAndGivesWayToAKnight) {
  Bout s;
  auto& grandpa = s.put<obj_grandpa>(80);
  s.hold(Key::right);
  s.until([&] { return s.he.state == states::hurt; });
  s.until([&] { return s.he.state != states::hurt; });
  ASSERT_TRUE(s.he.hurted);
  s.he.x = grandpa.x - 20, s.he.y = grandpa.y;
  EXPECT_EQ(s.run(1).player().state, states::hurt);

  s.he.state = states::knightpep;
  grandpa.touch(s.he);
  EXPECT_FALSE(grandpa.alive());
}

TEST(EarlierWalkers, KeepTheirOneTrick) {
  Bout s;
  s.put<obj_sausagemanOLD>(300).cigar = true;
  s.put<obj_clownballoon>(-80);
  s.put<obj_clownmatoOLD>(0);
  s.run(2);
  EXPECT_TRUE(exists<obj_sausagemancigar>());
  EXPECT_LT(s.he.vsp, -15);
  s.until([] { return count<obj_clownballoon_projectile>() == 2; });
}

}  // namespace
