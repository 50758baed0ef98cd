// Clown, sausage man, weenies, clerk and grandpa.

#include "enemies/framework/remains.h"
#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/clownmato.h"
#include "enemies/roster/walkers/sausageman.h"
#include "enemies/roster/walkers/weenie.h"
#include "global.h"
#include "level/objects/movers/conveyors.h"
#include "tests/enemies/roster/meeting.h"

namespace {

void run_fast(Meeting& s) {
  s.player.state = states::mach3;
  s.player.movespeed = 12;
  s.stage.hold(Key::right, Key::attack);
}

TEST(Clown, BumpsARunnerAndDiesOfAFasterOne) {
  Meeting s;
  auto& clown = s.at<obj_clownmato>(300);
  s.stage.hold(Key::right, Key::attack);
  s.until([&] {
    clown.vsp = 0;  // keeps the clown on the floor, in the player's way
    return s.player.state == states::bump;
  });
  EXPECT_EQ(clown.state, states::bump);
  EXPECT_LT(s.player.hsp, 0);
  s.stage.release().run(30);
  EXPECT_EQ(clown.state, states::walk);

  s.player.x = clown.x - 20;
  s.player.y = clown.y;
  s.player.instakillmove = true;
  run_fast(s);
  s.stage.run(20);
  EXPECT_FALSE(exists<obj_clownmato>());
}

TEST(Clown, IsNotScaredByAPlayerWhoScaresOthers) {
  Meeting s;
  const auto& clown = s.at<obj_clownmato>(300);
  const auto& man = s.at<obj_sausageman>(320);
  run_fast(s);
  s.stage.run(3);
  EXPECT_EQ(man.state, states::idle);
  EXPECT_EQ(clown.state, states::walk);
}

TEST(Clown, StaysOnItsFloorInTheLastEscape) {
  Meeting s(room_named("tower_escape8"));
  global.panic = true;
  global.fill = 4000;
  s.player.x = 4364;  // near the clown's floor
  s.player.y = 1042;
  s.until([] { return exists<obj_clownmato>(); });
  const int points = global.collect;
  s.stage.run(300);
  EXPECT_TRUE(exists<obj_clownmato>());
  EXPECT_LE(global.collect, points);
}

TEST(SausageMan, HisTinThrowsAGloveThatHurtsOrCanBeParried) {
  for (bool parries : {false, true}) {
    Meeting s;
    auto& man = s.at<obj_sausageman>(200);
    man.whoopass = true;
    destroy(man);
    s.until([] { return exists<obj_whoophand>(); });
    if (!parries) {
      s.until([&] { return s.player.state == states::hurt; });
      continue;
    }
    s.at<obj_sausageman>(330).movespeed = 0;
    s.parry(s.stage.find<obj_whoophand>());
    s.until([] { return !exists<obj_sausageman>(); });
    s.until([] { return !exists<obj_whoophand>(); });
    EXPECT_FALSE(s.player.hurted);
  }
}

TEST(Weenie, OneStompSetsFiveRollingOfWhichThreeDie) {
  Meeting s(room_named("foes_strollers"));
  const auto& stomped = *nth<obj_weenie>(0);
  s.player.x = stomped.x + 26;
  s.player.y = stomped.y - 120;
  for (auto& weenie : all<obj_weenie>()) weenie.scale_x = 1;
  IdList rolled;
  s.until([&] {
    for (auto& weenie : all<obj_weenie>())
      if (weenie.state == states::tumble) rolled.add(weenie.id());
    return rolled.size() == 5;
  });
  s.stage.run(600);
  EXPECT_EQ(count<obj_weenie>(), 2);
  EXPECT_FALSE(s.player.hurted);
}

TEST(Weenie, SurvivesAThrowAndRollsOnceAfterIt) {
  Meeting s;
  auto& weenie = s.at<obj_weenie>(60);
  s.stage.play("right+slap*12 none*10 slap*2 none");
  s.until([&] { return weenie.state == states::tumble; });
  constexpr int frames_of_a_roll = 99;
  EXPECT_EQ(s.until([&] { return weenie.state != states::tumble; }), frames_of_a_roll);
  s.stage.run(5);
  EXPECT_EQ(weenie.state, states::walk);
}

TEST(Clerk, AddsToTheComboButPaysNoPoints) {
  Meeting s;
  s.at<obj_clerk>(80);
  s.stage.play("right*40");
  ASSERT_TRUE(exists<obj_clerk>());
  s.stage.play("left+slap*30");
  EXPECT_FALSE(exists<obj_clerk>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.collect, 0);
}

TEST(Grandpa, PunchesAPlayerWhoStillBlinksAndGivesWayToAKnight) {
  Meeting s;
  auto& grandpa = s.at<obj_grandpa>(80);
  s.stage.hold(Key::right);
  s.until([&] { return s.player.state == states::hurt; });
  s.until([&] { return s.player.state != states::hurt; });
  ASSERT_TRUE(s.player.hurted);
  s.player.x = grandpa.x - 20;
  s.player.y = grandpa.y;
  EXPECT_EQ(s.stage.run(1).player().state, states::hurt);

  s.player.state = states::knightpep;
  grandpa.touch(s.player);
  EXPECT_FALSE(grandpa.alive());
}

}  // namespace
