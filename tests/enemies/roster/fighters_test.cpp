// Thugs, ninja, soldier, turret, tank and robot, and some enemies that throw. The names in the code are older than the
// figures: an eel is an `obj_smokingpizzaslice`, a fondue pot an `obj_cheeserobot`, the toaster an `obj_robot`.

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/fighters/soldier.h"
#include "enemies/roster/fighters/tank.h"
#include "enemies/roster/fighters/thugs.h"
#include "enemies/roster/flyers/santa.h"
#include "enemies/roster/set_pieces/boulder.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/throwers/slug.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/solids.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Fighters = Meetings;

TEST_F(Fighters, ARedThugKeepsHisSpotThenWindsUpAndDashes) {
  be_safe();
  auto& thug = at<obj_thug_red>(150);
  stage.run(30);
  const double spot = thug.x;
  EXPECT_EQ(spot, player.x + 150);
  player.x += 1;
  EXPECT_EQ(frames_in(thug, states::charge), 15);
  EXPECT_EQ(frames_in(thug, states::punch), 34);
  EXPECT_NEAR(spot - thug.x, 171, 6) << "the dash should lead past the player's place";
}

TEST_F(Fighters, AThugJumpsAWallToReachThePlayer) {
  be_safe();
  make<obj_solid>(player.x + 200, player.box().bottom - 63).scale_y = 2;
  auto& thug = at<obj_thug_red>(400);
  thug.chasing = true;
  EXPECT_GE(frames_until([&] { return thug.x < player.x + 100; }, 200), 0);
}

TEST_F(Fighters, ABlueThugKeepsItsDistanceThrowsOftenAndRecoversQuickly) {
  be_safe();
  auto& thug = at<obj_thug_blue>(500);
  EXPECT_GE(made_within<obj_robotknife>(600), 8);
  constexpr double distance_of_thrower = 235;
  EXPECT_NEAR(thug.x - player.x, distance_of_thrower, 6);
  thug.be_thrown_back(0, 0);
  EXPECT_NEAR(frames_in(thug, states::stun), 50, 1);
}

TEST_F(Fighters, AGreenThugThrowsNothingBeforeItIsNear) {
  be_safe();
  auto& thug = at<obj_thug_green>(500);
  EXPECT_EQ(made_within<obj_junkenemy>(400), 0);
  EXPECT_GE(made_within<obj_junkenemy>(160), 1);
  EXPECT_NEAR(thug.x - player.x, 78, 2);
}

TEST_F(Fighters, ANinjaLeavesItsDisguiseInvincibleAndAnEliteFiresThreeShots) {
  be_safe();
  auto& ninja = elite_at<obj_ninja>(200);
  stage.run(20);
  EXPECT_TRUE(ninja.disguised());
  player.x += 1;
  stage.run(10);
  EXPECT_TRUE(ninja.invincible);
  frames_in(ninja, states::charge);
  stage.run(6);
  EXPECT_FALSE(ninja.invincible);
  frames_until([&] { return ninja.state == states::punch; });
  EXPECT_NEAR(ninja.x - player.x, 235, 6);
  EXPECT_EQ(made_within<obj_enemybullet>(60), 3);
}

TEST_F(Fighters, ASoldiersBushRaisesNoDustWhenThePlayerEnters) {
  auto& soldier = at<obj_soldier>(450);
  EXPECT_EQ(frames_until([&] { return soldier.landed; }, 30), -1);
}

TEST_F(Fighters, ASoldierFiresThreeShotsWithRecoilAndAParriedOneKillsHim) {
  auto& wall = make<obj_solid>(player.x + 100, player.y - 10);
  const Ref<obj_soldier> soldier = at<obj_soldier>(250);
  stage.run(60);
  EXPECT_EQ(soldier->sprite, spr_soldier_bush);
  remove(wall);
  be_safe();
  frames_until([&] { return soldier->state == states::charge; });
  const double stood = soldier->x;
  EXPECT_EQ(made_within<obj_enemybullet>(62), 3);
  EXPECT_NEAR(soldier->x - stood, 3 * 18, 9);

  player.invtime = 0;
  stage.run(110);
  frames_until([&] { return exists<obj_enemybullet>() && distance(*first<obj_enemybullet>(), player) < 60; });
  stage.tap(Key::taunt).run(60);
  EXPECT_FALSE(soldier);
}

TEST_F(Fighters, ATurretFiresFourteenShotsAheadAndDiesOfThreeSeparateHits) {
  be_safe();
  const Ref<obj_turret> turret = at<obj_turret>(300);
  EXPECT_EQ(made_within<obj_enemybullet>(60), 0);
  turret->scale_x = -1;
  EXPECT_EQ(made_within<obj_enemybullet>(120), 14);
  for (int volley = 0; volley < 3; ++volley) {
    ASSERT_TRUE(turret);
    for (int bullet = 0; bullet < 2; ++bullet) turret->touch(make<obj_shotgunbullet>());  // two at once are one hit
    stage.run(16);
  }
  EXPECT_FALSE(turret);
  EXPECT_EQ(global.collect, 0);
}

TEST_F(Fighters, ATankShootsTheWayItFaces) {
  be_safe();
  at<obj_tank>(100);
  frames_until([] { return exists<obj_canongoblinbomb>(); });
  EXPECT_EQ(stage.find<obj_canongoblinbomb>().facing(), 1);
}

// A turret would not fit into its barrel.
TEST_F(Fighters, ATankWithAnImpossibleContentComplainsAndNeverRunsOutOfSlimes) {
  be_safe();
  auto& tank = at<obj_tank>(100);
  tank.content = &obj_turret::kind;
  EXPECT_NE(tank.complaint(), "");
  for (int i = 0; i < 3; ++i) {
    ASSERT_GE(frames_until([] { return exists<obj_cheeseslime>(); }), 0);
    EXPECT_EQ(count<obj_cheeseslime>(), 1);
    destroy_all<obj_cheeseslime>();
  }
  EXPECT_EQ(global.collect, 0);
}

TEST_F(Fighters, ATankFallsIntoFourPieces) {
  destroy(at<obj_tank>(100));
  EXPECT_EQ(count<obj_sausageman_dead>(), 4);
}

TEST_F(Fighters, AnEliteTankAndARobotBreakBlocksAndCrashIntoTheWall) {
  be_safe();
  for (Kind* kind : {&obj_tank::kind, &obj_robot::kind}) {
    pile_blocks(320);
    auto& rammer = static_cast<obj_baddie&>(make(*kind, player.x + 100, player.y));
    rammer.elite = true;
    if (auto* robot = rammer.as<obj_robot>()) robot->chosenstate = states::mach1;
    frames_until([&] { return rammer.state == states::stun; });
    EXPECT_LT(rammer.x, 100) << kind->name;
    EXPECT_FALSE(exists<obj_destroyable>());
    EXPECT_LT(frames_in(rammer, states::stun), 52);
    remove(rammer);
  }
}

TEST_F(Fighters, NoEnemyAimsThroughASlope) {
  be_safe();
  auto& slope = make<obj_slope>(player.x + 100, player.y - 16);
  at<obj_rancher>(300);
  EXPECT_EQ(made_within<obj_rancher_bullet>(60), 0);
  remove(slope);
  EXPECT_EQ(made_within<obj_rancher_bullet>(60), 1);
}

TEST_F(Fighters, AKnightRestsAfterADashButNotAfterAnInterruptedOne) {
  be_safe();
  auto& knight = elite_at<obj_forknight>(-390);
  frames_in(knight, states::rage);
  EXPECT_EQ(frames_in(knight, states::walk), 99);
  knight.be_thrown_back(0, 0);
  EXPECT_LT(frames_until([&] { return knight.state == states::rage; }), 25);
}

TEST_F(Fighters, AnEelCoughsUntilTheStyleIsHighAndThenShoots) {
  be_safe();
  auto& eel = at<obj_smokingpizzaslice>(200);
  eel.movespeed = 0;
  EXPECT_EQ(made_within<obj_smokingprojectile>(190), 1);
  frames_until([] {
    global.stylethreshold = 3;
    return exists<obj_slugbullet>();
  });
  EXPECT_EQ(stage.find<obj_slugbullet>().hsp, -8);
}

TEST_F(Fighters, FonduePotsPayMoreWithTheComboAndAStompOnlyDazesThem) {
  auto& pot = at<obj_cheeserobot>(0);
  player.y -= 120;
  player.state = states::jump;
  EXPECT_GT(frames_until([&] { return pot.state == states::stun; }, 40), 0);
  EXPECT_LT(player.vsp, 0);
  int total = 0;
  for (int pays : {10, 20, 40, 80, 80}) {
    destroy(at<obj_cheeserobot>(300));
    total += pays;
    EXPECT_EQ(global.collect, total);
  }
}

TEST(Possessed, ASlimeAndAKnightAttackOtherEnemies) {
  for (Kind* kind : {&obj_cheeseslime::kind, &obj_forknight::kind}) {
    Meeting meeting;
    obj_player1& ghost = meeting.player;
    auto& host = static_cast<obj_baddie&>(make(*kind, ghost.x + 200, ghost.y));
    const Ref<obj_cheeserobot> pot = meeting.at<obj_cheeserobot>(100);
    host.scale_x = -1;
    host.state = ghost.state = states::ghostpossess;
    host.playerid = ghost;
    ghost.possessID = host;
    meeting.stage.run(2).tap(Key::slap).run(70);
    EXPECT_FALSE(pot) << kind->name;
    EXPECT_EQ(host.sprite, host.idlespr) << kind->name;
  }
}

TEST_F(Fighters, EnemiesThatThrowForEverDoNotFillTheRoom) {
  be_safe();
  at<obj_tank>(300);
  at<obj_turret>(-500);
  at<obj_invtrash>(450);
  at<obj_autocanon>(-400);
  at<obj_fakesanta>(0, 150);
  auto most_within = [&](int frames) {
    std::size_t most = 0;
    while (frames-- > 0) {
      player.state = states::actor;
      stage.run(1);
      most = std::max(most, Instance::kind.members.size());
    }
    return most;
  };
  const std::size_t early = most_within(1500);
  EXPECT_LE(most_within(36000), early + 25);  // ten minutes
}

TEST_F(Fighters, TheToastersSlapHurtsOnlyWhileItsHandIsOut) {
  auto& robot = at<obj_robot>(300);
  robot.chosenstate = states::slap;
  until([] { return exists<obj_forkhitbox>(); });
  EXPECT_EQ(robot.picture(), 12);
  until([] { return !exists<obj_forkhitbox>(); });
  EXPECT_EQ(robot.picture(), 16);
}

}  // namespace
