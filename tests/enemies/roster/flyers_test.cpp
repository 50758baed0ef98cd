/*
 * Disturbs flying enemies and checks where they go afterwards, and what their attacks do to the
 * player. The player is vulnerable unless a test calls `be_safe`, because the kick, the sting and
 * the potato must reach him. Flyers that may die are held by `Ref`, which can be asked whether
 * they still exist.
 */
#include "enemies/roster/flyers/ancho.h"
#include "enemies/roster/flyers/bat.h"
#include "enemies/roster/flyers/bee.h"
#include "enemies/roster/flyers/bombers.h"
#include "enemies/roster/flyers/potato.h"
#include "enemies/roster/kick.h"
#include "frame/solids.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Flyers : Meetings {
  // Calls the scare directly, with the player in `mach3` 200 pixels to the left, and then calms
  // him so that he does not go on running. A failed assertion leaves just this helper, not the
  // test that called it.
  void frighten(obj_baddie& flyer) {
    player.state = states::mach3;
    player.x = flyer.x - 200;
    flyer.scr_scareenemy();
    ASSERT_EQ(flyer.sprite, flyer.scaredspr);
    player.state = states::normal;
  }
};

TEST_F(Flyers, EachReturnsToItsHeightAfterAStunAndAFright) {
  be_safe();
  constexpr double far_away = 100;  // x
  // Kept because `frighten` and the wait below move the player, while `put` measures from him.
  // Each flyer must start from the same place.
  const double middle = player.x, on_floor = player.y;
  for (Kind* kind : {&obj_ancho::kind, &obj_miniufo::kind, &obj_kentukybomber::kind}) {
    SCOPED_TRACE(kind->name);
    auto& flyer = put(*kind, 500, 70);
    flyer.be_thrown_back(0, 0);
    frames_in(flyer, states::stun);
    EXPECT_EQ(flyer.y, on_floor - 1) << "it should have fallen to the floor, and have begun to rise";
    frighten(flyer);
    player.x = far_away;
    stage.run(200);
    EXPECT_EQ(flyer.y, flyer.start_y);
    remove(flyer);
    player.x = middle;
  }
}

TEST_F(Flyers, ABatKicksThePlayerAndFliesHomeThroughWalls) {
  constexpr double wall = 92, behind_wall = 145;  // pixels from the player
  make<obj_solid>(player.x + wall, player.y - 100).scale_y = 4;
  const Ref<obj_pepbat> bat = put<obj_pepbat>(behind_wall, 50);
  run_until([&] { return player.state == states::tumble; });
  // Stops for a dead bat too, so that the assertion below reports it before the bat is used.
  run_until([&] { return !bat || bat->state == states::idle; });
  ASSERT_TRUE(bat) << "the wall should not harm the bat";
  EXPECT_EQ(bat->y, bat->start_y) << "the bat should be back where it hung";
}

TEST_F(Flyers, ABatsKickSparesAPlayerWhomAPortalOrASceneHolds) {
  auto& kick = put<obj_pepgoblin_kickhitbox>(0);
  kick.baddieID = put<obj_pepbat>(50);
  // The last pair shows that the kick does work on an ordinary player, without which the first two
  // would prove little.
  for (const auto& [before, after] : {std::pair{states::secretportal, states::secretportal},
                                      {states::actor, states::actor},
                                      {states::normal, states::tumble}}) {
    player.state = before;
    kick.touch(player);
    EXPECT_EQ(player.state, after) << states::name(before);
  }
}

TEST_F(Flyers, ABeeWaitsForThePlayerAndLeavesHimAfterItsSting) {
  auto& bee = put<obj_bee>(-200);
  stage.run(30);
  EXPECT_EQ(bee.x, bee.start_x);
  constexpr int runs_for = 150, leaves_for = 60;  // frames: first the player, and then the bee
  // Waits for the sting first and then counts. The bee must start to leave as the player recovers,
  // or the count on the next line would be wrong.
  EXPECT_NEAR(frames_in(player, states::bee), runs_for, 1);
  EXPECT_NEAR(frames_in(bee, bee.leaves), leaves_for, 1);
}

TEST_F(Flyers, ABeeSparesAPlayerInAScene) {
  auto& bee = put<obj_bee>(-200);
  player.state = states::actor;
  bee.touch(player);
  EXPECT_EQ(player.state, states::actor);
}

TEST_F(Flyers, APotatoHurtsAndDiesOfAThrownEnemy) {
  const Ref<obj_electricpotato> potato = put<obj_electricpotato>(200, 100);
  potato->move = true;
  constexpr int comes_down_in = 100;  // frames, at least
  // The wait returns its length, so this checks the speed of the descent as well as the harm.
  EXPECT_GT(run_until([&] { return player.state == states::hurt; }), comes_down_in) << "it should sink slowly";
  potato->y -= 150;
  throw_slime_at(*potato);
  EXPECT_FALSE(potato);
  // The one kill is the potato's: `throw_slime_at` marks the slime as important, so that its own
  // death does not count.
  EXPECT_EQ(global.enemykilled, 1);
}

}  // namespace
