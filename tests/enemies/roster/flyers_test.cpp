// Enemies that fly.

#include "enemies/framework/remains.h"
#include "enemies/roster/chargers/snowman.h"
#include "enemies/roster/fighters/soldier.h"
#include "enemies/roster/flyers/ancho.h"
#include "enemies/roster/flyers/bat.h"
#include "enemies/roster/flyers/bee.h"
#include "enemies/roster/flyers/bombers.h"
#include "enemies/roster/flyers/haunts.h"
#include "enemies/roster/flyers/potato.h"
#include "enemies/roster/flyers/santa.h"
#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/solids.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Flyers : Meetings {
  void throw_slime_at(const Instance& target) {
    auto& slime = make<obj_cheeseslime>(target.x, target.y - 10);
    slime.be_thrown_back(0, 1);
    slime.thrown = slime.important = true;
    stage.run(3);
  }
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
  const double middle = player.x, on_floor = player.y;
  for (Kind* kind : {&obj_ancho::kind, &obj_miniufo::kind, &obj_kentukybomber::kind}) {
    SCOPED_TRACE(kind->name);
    auto& flyer = static_cast<obj_baddie&>(make(*kind, middle + 500, on_floor - 70));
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

TEST_F(Flyers, AnAnchoDartsIntoTheWall) {
  be_safe();
  auto& ancho = put<obj_ancho>(300, 40);
  frames_until([&] { return ancho.state == states::stun; });
  constexpr double near_wall = 70;  // x
  EXPECT_LT(ancho.x, near_wall);
}

TEST_F(Flyers, AnEliteAnchoDives) {
  be_safe();
  auto& diver = put_elite<obj_ancho>(300, 50);
  frames_until([&] { return diver.sprite == spr_ancho_rage3; });
  EXPECT_EQ(diver.x, player.x + 300);
  EXPECT_EQ(diver.y, player.y);
}

TEST_F(Flyers, AnAnchoFromASpawnerDoesNotDart) {
  be_safe();
  auto& released = put<obj_ancho>(-200);
  released.important = true;  // as spawners mark it
  EXPECT_EQ(frames_in(released, states::charge), 0);
}

TEST_F(Flyers, AnEliteSaucerAimsOnlyItsFirstShot) {
  auto& saucer = put_elite<obj_miniufo>(-150, 200);
  run_until([&] { return player.state == states::hurt; }, 70);
  be_safe();
  stage.run(100);
  player.x = saucer.start_x + 50;
  EXPECT_EQ(made_within<obj_warplaserhoming>(300), 0);
  EXPECT_GE(made_within<obj_warplaser>(300), 1);
}

TEST_F(Flyers, ASaucerExplodesWithItsNeighbours) {
  auto& saucer = put<obj_miniufo>(-150, 200);
  const Ref<obj_kentukybomber> neighbour = make<obj_kentukybomber>(saucer.x + 20, saucer.y);
  stage.run(2);
  destroy(saucer);
  stage.run(10);
  EXPECT_FALSE(neighbour);
}

TEST_F(Flyers, ABatKicksThePlayerAndFliesHomeThroughWalls) {
  const Ref<obj_pepbat> bat = put<obj_pepbat>(145, 50);
  make<obj_solid>(player.x + 92, player.y - 100).scale_y = 4;
  ASSERT_GE(frames_until([&] { return player.state == states::tumble; }), 0);
  ASSERT_GE(frames_until([&] { return !bat || bat->state == states::idle; }), 0);
  ASSERT_TRUE(bat);
  EXPECT_EQ(bat->y, bat->start_y);
}

TEST_F(Flyers, AGhoulSwoopsInAUAndFloatsHomeThroughWalls) {
  be_safe();
  constexpr double width_of_swoop = 440;
  const Ref<obj_ghoul> ghoul = put<obj_ghoul>(-200, 150);
  EXPECT_NEAR(frames_in(*ghoul, states::punch), 45, 1);
  EXPECT_NEAR(ghoul->x - ghoul->start_x, width_of_swoop, 10);
  EXPECT_EQ(ghoul->y, ghoul->start_y);
  EXPECT_EQ(ghoul->facing(), -1) << "it has passed the player, and should have turned to him";

  make<obj_solid>(player.x + 100, player.y - 200).scale_y = 7;
  ghoul->be_thrown_back(0, 0);
  frames_until([&] { return !ghoul || ghoul->state == states::idle; });
  ASSERT_TRUE(ghoul);
  EXPECT_EQ(ghoul->x, ghoul->start_x);
  EXPECT_EQ(ghoul->facing(), 1) << "it should look at the player from its place";
}

TEST_F(Flyers, OnlyTheCrossKillsAGhostKnight) {
  const Ref<obj_ghostknight> knight = put<obj_ghostknight>(100);
  stage.play("right+slap right*30");
  ASSERT_TRUE(knight);
  EXPECT_NE(knight->state, states::grabbed);
  player.holycross = 100;
  player.x = knight->x;
  player.y = knight->y;
  stage.run(2);
  EXPECT_FALSE(knight);
  EXPECT_EQ(stage.find<obj_sausageman_dead>().alpha, 0.3);
}

TEST_F(Flyers, AShotgunKillsEnemiesThatHandsCannot) {
  be_safe();
  player.shotgunAnim = true;
  const double middle = player.x;
  for (Kind* kind : {&obj_ghostknight::kind, &obj_electricpotato::kind, &obj_turret::kind, &obj_cheeserobot::kind}) {
    player.x = middle;
    player.xscale = 1;
    const AnyRef foe = make(*kind, player.x + 70, player.y);
    if (auto* pot = foe.get()->as<obj_cheeserobot>()) pot->bombreset = 1000;  // throws nothing meanwhile
    for (int shot = 0; shot < 4 && foe; ++shot) stage.play("none slap none*50");
    EXPECT_FALSE(foe) << kind->name;
  }
}

TEST_F(Flyers, ABeeWaitsStingsAndSparesAPlayerInAScene) {
  auto& bee = put<obj_bee>(-200);
  stage.run(30);
  EXPECT_EQ(bee.x, bee.start_x);
  EXPECT_NEAR(frames_in(player, states::bee), 150, 1);
  EXPECT_NEAR(frames_in(bee, bee.leaves), 60, 1);
  player.state = states::actor;
  bee.touch(player);
  EXPECT_EQ(player.state, states::actor);
}

TEST_F(Flyers, APotatoHurtsAndDiesOfAThrownEnemy) {
  const Ref<obj_electricpotato> potato = put<obj_electricpotato>(200, 100);
  potato->move = true;
  constexpr int comes_down_in = 100;  // frames, at least
  EXPECT_GT(run_until([&] { return player.state == states::hurt; }), comes_down_in);
  potato->y -= 150;
  throw_slime_at(*potato);
  EXPECT_FALSE(potato);
  EXPECT_EQ(global.enemykilled, 1);
}

TEST_F(Flyers, ASantaKeepsThreeSnowmenOutUntilAnEnemyIsThrownAtHim) {
  be_safe();
  const Ref<obj_fakesanta> santa = put<obj_fakesanta>(0, 150);
  EXPECT_EQ(made_within<obj_snowman>(900), 3);
  destroy(stage.find<obj_snowman>());
  EXPECT_EQ(global.collect, 0) << "a snowman of his should pay nothing";
  stage.run(200);
  EXPECT_EQ(count<obj_snowman>(), 3);
  throw_slime_at(*santa);
  EXPECT_FALSE(santa);
  EXPECT_EQ(global.enemykilled, 1);
}

TEST_F(Flyers, TwoSantasMoveInStep) {
  be_safe();
  const auto &one = put<obj_fakesanta>(-200, 150), &other = put<obj_fakesanta>(200, 150);
  stage.run(200);
  EXPECT_NEAR(one.x, other.x, 1);
}

TEST_F(Flyers, ASlimeThrownUpKillsTheSanta) {
  be_safe();
  put<obj_cheeseslime>(90);
  stage.play("right+slap none*40");
  ASSERT_EQ(player.state, states::grab);
  const Ref<obj_fakesanta> santa = put<obj_fakesanta>(0, 150);
  santa->random_buffer = 1000;
  constexpr double far_to_the_left = -100, just_past_the_player = 10;  // pixels from him: the slime takes a moment
  run_until([&] { return santa->x - player.x < far_to_the_left; });
  run_until([&] { return santa->x - player.x > just_past_the_player; });
  stage.play("up+slap up*40");
  EXPECT_FALSE(santa);
}

}  // namespace
