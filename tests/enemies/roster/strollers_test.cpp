// The clown, the clerk and the grandpa

#include "enemies/roster/walkers/bystanders.h"
#include "enemies/roster/walkers/clownmato.h"
#include "enemies/roster/walkers/sausageman.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

// Sets state and speed directly, so a test needs no run-up.
struct Clown : Meetings {
  void run_fast() {
    player.state = states::mach3;
    player.movespeed = 12;
    stage.hold(Key::right, Key::attack);
  }
};
using Bystanders = Meetings;

TEST_F(Clown, BumpsARunnerAndWalksOn) {
  auto& clown = put<obj_clownmato>(300);
  stage.hold(Key::right, Key::attack);
  run_until([&] {
    // Repeated in every frame, because the bump can only come from a meeting at the same height.
    clown.vsp = 0;  // keeps the clown on the floor, in the player's way
    return player.state == states::bump;
  });
  EXPECT_EQ(clown.state, states::bump);
  // The clown was put to the player's right, so a negative speed means that he was thrown back,
  // away from it.
  EXPECT_LT(player.hsp, 0);
  stage.release().run(30);
  EXPECT_EQ(clown.state, states::walk);
}

TEST_F(Clown, DiesOfAPlayerAtFullSpeed) {
  put<obj_clownmato>(20);
  player.instakillmove = true;
  run_fast();
  stage.run(20);
  EXPECT_FALSE(exists<obj_clownmato>());
}

TEST_F(Clown, IsNotScaredByAPlayerWhoScaresOthers) {
  const auto& clown = put<obj_clownmato>(300);
  // The second enemy is the control: it goes idle before the same player, so the clown's steady
  // walk cannot come from a player who scares nobody.
  const auto& man = put<obj_sausageman>(320);
  run_fast();
  stage.run(3);
  EXPECT_EQ(man.state, states::idle);
  EXPECT_EQ(clown.state, states::walk);
}

TEST(ClownInTheTower, StaysOnItsFloorInTheLastEscape) {
  Meeting s(room_named("tower_escape8"));
  begin_pizza_time();
  constexpr Point clowns_floor{4364, 1042};
  s.player.x = clowns_floor.x;
  s.player.y = clowns_floor.y;
  s.run_until([] { return exists<obj_clownmato>(); });
  // Taken only once the clown exists. The later check allows the total to sink and forbids only a
  // gain.
  const int points = global.collect;
  s.stage.run(300);
  EXPECT_TRUE(exists<obj_clownmato>());
  EXPECT_LE(global.collect, points) << "the clown should not fall to its death, which would pay";
}

TEST_F(Bystanders, TheClerkAddsToTheComboButPaysNoPoints) {
  put<obj_clerk>(80);
  stage.play("right*40");
  // The clerk has to survive mere contact. Otherwise the next check would pass without a slap.
  ASSERT_TRUE(exists<obj_clerk>());
  stage.play("left+slap*30");
  EXPECT_FALSE(exists<obj_clerk>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.collect, 0);
}

TEST_F(Bystanders, GrandpaPunchesAPlayerWhoStillBlinks) {
  auto& grandpa = put<obj_grandpa>(80);
  stage.hold(Key::right);
  run_until([&] { return player.state == states::hurt; });
  // Two waits are needed: before the first punch this condition already holds, so alone it would
  // end at once.
  run_until([&] { return player.state != states::hurt; });
  ASSERT_TRUE(player.hurted);
  // Puts him back within reach, wherever the first punch has left him.
  player.x = grandpa.x - 20;
  player.y = grandpa.y;
  EXPECT_EQ(stage.run(1).player().state, states::hurt);
}

TEST_F(Bystanders, GrandpaGivesWayToAKnight) {
  auto& grandpa = put<obj_grandpa>(80);
  player.state = states::knightpep;
  grandpa.touch(player);
  EXPECT_FALSE(grandpa.alive());
}

}  // namespace
