// Thugs, ninja, soldier, turret, tank, and the robot, which looks like a toaster.

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/fighters/soldier.h"
#include "enemies/roster/fighters/tank.h"
#include "enemies/roster/fighters/thugs.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/solids.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

struct Fighters : Meetings {
  // For an enemy that stands exactly where its sight ends: 150 pixels from him for a red thug, 200 for a ninja
  void come_into_sight() { player.x += 1; }
};

constexpr double distance_of_thrower = 235;  // that a fighter keeps to throw or to strike

TEST_F(Fighters, ARedThugKeepsHisSpotThenWindsUpAndDashes) {
  be_safe();
  auto& thug = put<obj_thug_red>(150);
  stage.run(30);
  const double spot = thug.x;
  EXPECT_EQ(spot, player.x + 150);
  come_into_sight();
  constexpr int winds_up_for = 15, dashes_for = 34;  // frames
  EXPECT_EQ(frames_in(thug, states::charge), winds_up_for);
  EXPECT_EQ(frames_in(thug, states::punch), dashes_for);
  constexpr double length_of_dash = 171;  // pixels
  EXPECT_NEAR(spot - thug.x, length_of_dash, 6) << "the dash should lead past the player's place";
}

TEST_F(Fighters, AThugJumpsAWallToReachThePlayer) {
  be_safe();
  make<obj_solid>(player.x + 200, player.box().bottom - 63).scale_y = 2;
  auto& thug = put<obj_thug_red>(400);
  thug.chasing = true;
  EXPECT_GE(frames_until([&] { return thug.x < player.x + 100; }, 200), 0);
}

TEST_F(Fighters, ABlueThugKeepsItsDistanceThrowsOftenAndRecoversQuickly) {
  be_safe();
  auto& thug = put<obj_thug_blue>(500);
  EXPECT_GE(made_within<obj_robotknife>(600), 8);
  EXPECT_NEAR(thug.x - player.x, distance_of_thrower, 6);
  thug.be_thrown_back(0, 0);
  EXPECT_NEAR(frames_in(thug, states::stun), 50, 1) << "it should lie for half as long as others";
}

TEST_F(Fighters, AGreenThugThrowsNothingBeforeItIsNear) {
  be_safe();
  auto& thug = put<obj_thug_green>(500);
  constexpr int walks_up_for = 400, pause = 160;  // frames
  EXPECT_EQ(made_within<obj_junkenemy>(walks_up_for), 0);
  EXPECT_GE(made_within<obj_junkenemy>(pause), 1);
  constexpr double nearest = 78;
  EXPECT_NEAR(thug.x - player.x, nearest, 2);
}

TEST_F(Fighters, ANinjaLeavesItsDisguiseInvincibleAndAnEliteFiresThreeShots) {
  be_safe();
  auto& ninja = put_elite<obj_ninja>(200);
  stage.run(20);
  EXPECT_TRUE(ninja.disguised());
  come_into_sight();
  stage.run(10);
  EXPECT_TRUE(ninja.invincible);
  EXPECT_GT(frames_in(ninja, states::charge), 0);
  constexpr int safe_after_landing = 5;  // frames
  stage.run(safe_after_landing + 1);
  EXPECT_FALSE(ninja.invincible);
  run_until([&] { return ninja.state == states::punch; });
  EXPECT_NEAR(ninja.x - player.x, distance_of_thrower, 6);
  EXPECT_EQ(made_within<obj_enemybullet>(60), 3);
}

TEST_F(Fighters, ASoldiersBushRaisesNoDustWhenThePlayerEnters) {
  auto& soldier = put<obj_soldier>(450);
  EXPECT_EQ(frames_until([&] { return soldier.landed; }, 30), never);
}

TEST_F(Fighters, ASoldierFiresThreeShotsWithRecoilAndAParriedOneKillsHim) {
  auto& wall = make<obj_solid>(player.x + 100, player.y - 10);
  const Ref<obj_soldier> soldier = put<obj_soldier>(250);
  stage.run(60);
  EXPECT_EQ(soldier->sprite, spr_soldier_bush);
  remove(wall);
  be_safe();
  run_until([&] { return soldier->state == states::charge; });
  const double stood = soldier->x;
  EXPECT_EQ(made_within<obj_enemybullet>(62), 3);
  constexpr double recoil = 18;  // pixels a shot
  EXPECT_NEAR(soldier->x - stood, 3 * recoil, 9);

  player.invtime = 0;
  stage.run(110);
  run_until([&] { return exists<obj_enemybullet>() && distance(*first<obj_enemybullet>(), player) < 60; });
  stage.tap(Key::taunt).run(60);
  EXPECT_FALSE(soldier);
}

TEST_F(Fighters, ATurretFiresFourteenShotsAheadAndDiesOfThreeSeparateHits) {
  be_safe();
  const Ref<obj_turret> turret = put<obj_turret>(300);
  EXPECT_EQ(made_within<obj_enemybullet>(60), 0);
  turret->scale_x = -1;
  EXPECT_EQ(made_within<obj_enemybullet>(120), 14);
  for (int volley = 0; volley < 3; ++volley) {
    ASSERT_TRUE(turret);
    for (int bullet = 0; bullet < 2; ++bullet) turret->touch(make<obj_shotgunbullet>());  // two at once are one hit
    stage.run(16);
  }
  EXPECT_FALSE(turret);
  EXPECT_EQ(global.collect, 0) << "a turret should pay nothing";
}

TEST_F(Fighters, ATankShootsTheWayItFaces) {
  be_safe();
  put<obj_tank>(100);
  run_until([] { return exists<obj_canongoblinbomb>(); });
  EXPECT_EQ(stage.find<obj_canongoblinbomb>().facing(), 1);
}

// A turret would not fit into its barrel.
TEST_F(Fighters, ATankWithAnImpossibleContentComplainsAndNeverRunsOutOfSlimes) {
  be_safe();
  auto& tank = put<obj_tank>(100);
  tank.content = &obj_turret::kind;
  EXPECT_NE(tank.complaint(), "");
  for (int i = 0; i < 3; ++i) {
    ASSERT_GE(frames_until([] { return exists<obj_cheeseslime>(); }), 0);
    EXPECT_EQ(count<obj_cheeseslime>(), 1);
    destroy_all<obj_cheeseslime>();
  }
  EXPECT_EQ(global.collect, 0) << "slimes out of a tank should pay nothing";
}

TEST_F(Fighters, ATankFallsIntoFourPieces) {
  destroy(put<obj_tank>(100));
  EXPECT_EQ(count<obj_sausageman_dead>(), 4);
}

TEST_F(Fighters, AnEliteTankAndARobotBreakBlocksAndCrashIntoTheWall) {
  be_safe();
  for (Kind* kind : {&obj_tank::kind, &obj_robot::kind}) {
    pile_blocks(320);
    auto& rammer = static_cast<obj_baddie&>(make(*kind, player.x + 100, player.y));
    rammer.elite = true;
    if (auto* robot = rammer.as<obj_robot>()) robot->chosenstate = states::mach1;
    run_until([&] { return rammer.state == states::stun; });
    EXPECT_LT(rammer.x, 100) << kind->name;
    EXPECT_FALSE(exists<obj_destroyable>());
    constexpr int gets_up_within = 52;  // frames
    EXPECT_LT(frames_in(rammer, states::stun), gets_up_within);
    remove(rammer);
  }
}

TEST_F(Fighters, TheRobotsSlapHurtsOnlyWhileItsHandIsOut) {
  auto& robot = put<obj_robot>(300);
  robot.chosenstate = states::slap;
  run_until([] { return exists<obj_forkhitbox>(); });
  EXPECT_EQ(robot.picture(), obj_robot::slap_hurts_from);
  run_until([] { return !exists<obj_forkhitbox>(); });
  EXPECT_EQ(robot.picture(), robot.frames() - 2) << "the hand should be back for the last two frames";
}

}  // namespace
