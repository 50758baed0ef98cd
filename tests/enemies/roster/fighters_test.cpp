// Ninja, soldier, turret and tank, and how the robot rams

#include "enemies/framework/remains.h"
#include "enemies/roster/fighters/ninja.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/fighters/soldier.h"
#include "enemies/roster/fighters/tank.h"
#include "enemies/roster/set_pieces/turret.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/solids.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

// The long `invtime` lets the tests wait under fire. The test of the parry sets it back to 0, so
// that a missed parry can do harm.
struct Fighters : Meetings {
  Fighters() { be_safe(); }
};

constexpr double sight_of_ninja = 200;  // pixels: the ninja sees only a player who is nearer

TEST_F(Fighters, ANinjaIsInvincibleWhileItLeapsOutOfItsDisguise) {
  auto& ninja = put<obj_ninja>(sight_of_ninja);
  stage.run(20);
  EXPECT_TRUE(ninja.disguised());
  // The ninja stands to the right at exactly 200 pixels, which is still out of sight. This step
  // makes it 199.
  player.x += 1;
  stage.run(10);
  EXPECT_TRUE(ninja.invincible);
  // Returns on the first frame after the leap, so the frames below are counted from the landing.
  EXPECT_GT(frames_in(ninja, states::charge), 0);
  constexpr int safe_after_landing = 5;  // frames
  stage.run(safe_after_landing + 1);
  EXPECT_FALSE(ninja.invincible);
}

TEST_F(Fighters, AnEliteNinjaFiresThreeShotsFromAfar) {
  auto& ninja = put_elite<obj_ninja>(sight_of_ninja - 1);
  run_until([&] { return ninja.state == states::punch; });
  constexpr double keeps_away = 235;  // pixels
  EXPECT_NEAR(ninja.x - player.x, keeps_away, 6);
  EXPECT_EQ(made_within<obj_enemybullet>(60), 3);
}

TEST_F(Fighters, ASoldiersBushRaisesNoDustWhenThePlayerEnters) {
  auto& soldier = put<obj_soldier>(450);
  // Here `never` is the wanted result: `landed` stayed false through all 30 frames.
  EXPECT_EQ(frames_until([&] { return soldier.landed; }, 30), never) << "a landing raises dust";
}

TEST_F(Fighters, ASoldierStaysInHisBushBehindAWall) {
  // The wall stands at 100 pixels and the soldier at 250, so it lies between him and the player.
  put<obj_solid>(100, 10);
  auto& soldier = put<obj_soldier>(250);
  stage.run(60);
  EXPECT_EQ(soldier.sprite, spr_soldier_bush);
}

TEST_F(Fighters, ASoldierFiresThreeShotsWithRecoil) {
  auto& soldier = put<obj_soldier>(250);
  run_until([&] { return soldier.state == states::charge; });
  // Taken before the first shot. Three shots push him 3 * 18 = 54 pixels to the right, away from
  // the player, and 45 to 63 will pass.
  const double stood = soldier.x;
  EXPECT_EQ(made_within<obj_enemybullet>(62), 3);
  constexpr double recoil = 18;  // pixels a shot
  EXPECT_NEAR(soldier.x - stood, 3 * recoil, 9);
}

TEST_F(Fighters, ASoldierDiesOfAParriedBullet) {
  player.invtime = 0;  // only the parry saves him
  // A `Ref` turns false once its object is gone, so it can still be asked after the soldier's
  // death, as a plain reference could not.
  const Ref<obj_soldier> soldier = put<obj_soldier>(250);
  run_until([] { return exists<obj_enemybullet>(); });
  parry(*first<obj_enemybullet>());
  stage.run(60);
  EXPECT_FALSE(soldier);
}

TEST_F(Fighters, ATurretFiresFourteenShotsAtAPlayerAheadOfIt) {
  auto& turret = put<obj_turret>(300);
  EXPECT_EQ(made_within<obj_enemybullet>(60), 0) << "the player is behind it";
  // The same turret now faces left, towards the player, who has not moved.
  turret.scale_x = -1;
  EXPECT_EQ(made_within<obj_enemybullet>(120), 14);
}

TEST_F(Fighters, ATurretDiesOfThreeSeparateHits) {
  const Ref<obj_turret> turret = put<obj_turret>(300);
  for (int volley = 0; volley < 3; ++volley) {
    ASSERT_TRUE(turret);
    // No frame passes between the two touches, so six bullets make three hits. The check above
    // shows that the turret outlives the first two volleys.
    for (int bullet = 0; bullet < 2; ++bullet) turret->touch(make<obj_shotgunbullet>());  // two at once are one hit
    stage.run(16);
  }
  EXPECT_FALSE(turret);
  EXPECT_EQ(global.collect, 0) << "a turret should pay nothing";
}

TEST_F(Fighters, ATankShootsTheWayItFaces) {
  put<obj_tank>(100);
  run_until([] { return exists<obj_canongoblinbomb>(); });
  // 1 is to the right, away from the player, who stands 100 pixels to the left of the tank.
  EXPECT_EQ(stage.find<obj_canongoblinbomb>().facing(), 1);
}

// A turret would not fit into its barrel.
TEST_F(Fighters, ATankWithAnImpossibleContentComplainsAndNeverRunsOutOfSlimes) {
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
  for (Kind* kind : {&obj_tank::kind, &obj_robot::kind}) {
    // This is an x in the level, not a distance from the player as in `put`. The blocks must lie
    // on the way to the left wall.
    pile_blocks(320);
    auto& rammer = put(*kind, 100);
    rammer.elite = true;
    // Picks the ramming attack for the robot. For the tank the cast gives null, and nothing is
    // chosen.
    if (auto* robot = rammer.as<obj_robot>()) robot->chosenstate = states::mach1;
    run_until([&] { return rammer.state == states::stun; });
    EXPECT_LT(rammer.x, 100) << kind->name;
    EXPECT_FALSE(exists<obj_destroyable>());
    constexpr int gets_up_within = 52;  // frames
    // The wait starts on the first frame of the stun, so the number returned is how long the
    // rammer lies there.
    EXPECT_LT(run_until([&] { return rammer.state != states::stun; }), gets_up_within);
    remove(rammer);
  }
}

}  // namespace
