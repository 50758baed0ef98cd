#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/clownmato.h"
#include "enemies/roster/walkers/sausageman.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

void run_fast(Meeting& s) {
  s.player.state = states::mach3;
  s.player.movespeed = 12;
  s.stage.hold(Key::right, Key::attack);
}

TEST(Clown, BumpsARunnerAndWalksOn) {
  Meeting s;
  auto& clown = s.put<obj_clownmato>(300);
  s.stage.hold(Key::right, Key::attack);
  s.run_until([&] {
    clown.vsp = 0;  // keeps the clown on the floor, in the player's way
    return s.player.state == states::bump;
  });
  EXPECT_EQ(clown.state, states::bump);
  EXPECT_LT(s.player.hsp, 0);
  s.stage.release().run(30);
  EXPECT_EQ(clown.state, states::walk);
}

TEST(Clown, DiesOfAPlayerAtFullSpeed) {
  Meeting s;
  s.put<obj_clownmato>(20);
  s.player.instakillmove = true;
  run_fast(s);
  s.stage.run(20);
  EXPECT_FALSE(exists<obj_clownmato>());
}

TEST(Clown, IsNotScaredByAPlayerWhoScaresOthers) {
  Meeting s;
  const auto& clown = s.put<obj_clownmato>(300);
  const auto& man = s.put<obj_sausageman>(320);
  run_fast(s);
  s.stage.run(3);
  EXPECT_EQ(man.state, states::idle);
  EXPECT_EQ(clown.state, states::walk);
}

TEST(Clown, StaysOnItsFloorInTheLastEscape) {
  Meeting s(room_named("tower_escape8"));
  global.panic = true;
  global.fill = 4000;  // over five minutes are left
  constexpr Point clowns_floor{4364, 1042};
  s.player.x = clowns_floor.x;
  s.player.y = clowns_floor.y;
  s.run_until([] { return exists<obj_clownmato>(); });
  const int points = global.collect;
  s.stage.run(300);
  EXPECT_TRUE(exists<obj_clownmato>());
  EXPECT_LE(global.collect, points) << "the clown should not fall to its death, which would pay";
}

TEST(Clerk, AddsToTheComboButPaysNoPoints) {
  Meeting s;
  s.put<obj_clerk>(80);
  s.stage.play("right*40");
  ASSERT_TRUE(exists<obj_clerk>());
  s.stage.play("left+slap*30");
  EXPECT_FALSE(exists<obj_clerk>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.collect, 0);
}

TEST(Grandpa, PunchesAPlayerWhoStillBlinksAndGivesWayToAKnight) {
  Meeting s;
  auto& grandpa = s.put<obj_grandpa>(80);
  s.stage.hold(Key::right);
  s.run_until([&] { return s.player.state == states::hurt; });
  s.run_until([&] { return s.player.state != states::hurt; });
  ASSERT_TRUE(s.player.hurted);
  s.player.x = grandpa.x - 20;
  s.player.y = grandpa.y;
  EXPECT_EQ(s.stage.run(1).player().state, states::hurt);

  s.player.state = states::knightpep;
  grandpa.touch(s.player);
  EXPECT_FALSE(grandpa.alive());
}

}  // namespace
