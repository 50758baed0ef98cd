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

constexpr double sight_of_red_thug = 150, sight_of_ninja = 200;  // pixels: both see only a player who is nearer
constexpr double distance_of_thrower = 235;                      // that a fighter keeps to throw or to strike

struct Fighters : Meetings {
  void come_a_pixel_nearer() { player.x += 1; }
};

TEST_F(Fighters, ARedThugKeepsHisSpotThenWindsUpAndDashes) {
  be_safe();
  auto& thug = put<obj_thug_red>(sight_of_red_thug);
  stage.run(30);
  const double spot = thug.x;
  EXPECT_EQ(spot, player.x + sight_of_red_thug);
  come_a_pixel_nearer();
  constexpr int winds_up_for = 15, dashes_for = 34;  // frames
  EXPECT_EQ(frames_in(thug, states::charge), winds_up_for);
  EXPECT_EQ(frames_in(thug, states::punch), dashes_for);
  constexpr double length_of_dash = 171;  // pixels
  EXPECT_NEAR(spot - thug.x, length_of_dash, 6) << "the dash should lead past the player's place";
}

TEST_F(Fighters, AThugJumpsAWallToReachThePlayer) {
  be_safe();
  make<obj_solid>(player.x + 200, player.box().bottom + 1 - 2 * cell).scale_y = 2;
  auto& thug = put<obj_thug_red>(400);
  thug.chasing = true;
  run_until([&] { return thug.x < player.x + 100; }, 200);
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
  auto& ninja = put_elite<obj_ninja>(sight_of_ninja);
  stage.run(20);
  EXPECT_TRUE(ninja.disguised());
  come_a_pixel_nearer();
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
  EXPECT_EQ(frames_until([&] { return soldier.landed; }, 30), never) << "a landing raises dust";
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
  constexpr int rest = 110;  // frames from one volley to the next, in which the old bullets fly away
  stage.run(rest);
  run_until([] { return exists<obj_enemybullet>(); });
  parry(*first<obj_enemybullet>());
  stage.run(60);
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
    run_until([] { return exists<obj_cheeseslime>(); });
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

}  // namespace
