// Farmers and other enemies that come running

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/chargers/badrat.h"
#include "enemies/roster/chargers/chicken.h"
#include "enemies/roster/chargers/farmers.h"
#include "enemies/roster/chargers/minijohn.h"
#include "enemies/roster/chargers/noisey.h"
#include "enemies/roster/chargers/pudding.h"
#include "enemies/roster/chargers/snowman.h"
#include "enemies/roster/chargers/squire.h"
#include "enemies/roster/fighters/robot.h"
#include "enemies/roster/fighters/tank.h"
#include "enemies/roster/shots.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/hazards/haystack.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"
#include "transformations/rides/weenie.h"

namespace {

struct Runners : Meetings {
  // Lifts the player far above the runners, and sets the state and `float_` so that he stays there
  // instead of dropping back into their sight.
  void hang_out_of_sight() {
    constexpr double out_of_sight = 410;  // pixels above the runners
    player.state = states::actor;
    player.float_ = true;
    player.y -= out_of_sight;
  }
};

TEST_F(Runners, AFarmerWhoLosesThePlayerTiresAndWalks) {
  be_safe();
  constexpr double just_too_far = 280;
  auto& farmer = put<obj_farmerbaddie>(just_too_far);
  stage.run(30);
  // At 280 pixels the farmer stays where it is. The 20 pixels that the player then comes nearer
  // are enough to set it off, so its range ends between 260 and 280.
  EXPECT_EQ(farmer.x, player.x + just_too_far);
  player.x += 20;
  ASSERT_GE(frames_until([&] { return farmer.state == states::charge; }), 0);
  hang_out_of_sight();
  constexpr int runs_on_for = 30, slows_down_for = 60;  // frames
  // The charge should go on for 30 + 60 = 90 frames once the player is gone, give or take one.
  EXPECT_NEAR(frames_in(farmer, states::charge), runs_on_for + slows_down_for, 1);
  EXPECT_FALSE(farmer.idle);
  stage.run(1);
  EXPECT_FALSE(exists<obj_forkhitbox>());
}

TEST_F(Runners, AChestnutFarmerThrowsOnlyFromItsPost) {
  be_safe();
  struct Case {
    double above;       // pixels above the player: it sees him from less than 300
    bool idle = false;  // at its post
    int burrs = 0;
  };
  // Neither condition is enough alone: one pixel more, from 299 to 300, stops the three burrs
  // though the farmer is at its post, and at 200 it is near enough to see the player but not at
  // its post.
  for (auto [above, idle, burrs] :
       {Case{.above = 299, .idle = true, .burrs = 3}, Case{.above = 300, .idle = true}, Case{.above = 200}}) {
    auto& chestnut = put<obj_farmerbaddie2>(250, above);
    chestnut.grav = 0;
    chestnut.idle = idle;
    EXPECT_EQ(made_within<obj_farmerbaddie2_projectile>(100), burrs) << above;
    // The cases share one stage, so a farmer that stayed could add its burrs to the next count.
    remove(chestnut);
  }
}

TEST_F(Runners, ThePuddingLightsHay) {
  auto& hay = make<obj_haystack>(0, 0);
  // The hay is made at (0, 0) and then shifted by what its box lacks, so its origin does not
  // matter. With the player at x 500 and the box's right end at 32, it moves by 500 - 120 - 32 =
  // 348, and its right end comes to 380.
  hay.x += player.x - 120 - hay.box().right;        // its right end is 120 pixels from the player,
  hay.y += player.box().bottom - hay.box().bottom;  // and it lies on the floor
  put<obj_peasanto>(150);
  run_until([&] { return hay.sprite != spr_haystack; });
}

TEST_F(Runners, ThePuddingBurnsForTwoSecondsAndLaunchesThePlayerUnhurt) {
  auto& pudding = put<obj_peasanto>(150);
  bool launched = false;
  stage.run(2);
  // The launch is watched inside the condition because the player may have left that state by the
  // time the charge ends. The two frames before let the charge begin, else the count could stop at
  // once.
  const int burns = frames_until([&] {
    launched |= player.state == states::fireass && player.vsp < -20;
    return pudding.state != states::charge;
  });
  EXPECT_NEAR(burns, 120, 2);
  EXPECT_TRUE(launched);
  EXPECT_FALSE(player.hurted);
}

TEST_F(Runners, ASnowmanFallsIntoSixPieces) {
  destroy(put<obj_snowman>(300));
  EXPECT_EQ(count<obj_sausageman_dead>(), 6);
}

TEST_F(Runners, ASnowmanLooksRoundBeforeItTurns) {
  auto& snowman = put<obj_snowman>(500);
  ASSERT_GE(frames_until([&] { return snowman.state == states::idle; }), 0);
  stage.run(8);
  // Eight frames after it stops, the snowman should still face the wall; after sixteen it should
  // be running the other way.
  EXPECT_EQ(snowman.facing(), 1);
  stage.run(8);
  constexpr double pace = 6, nose = 22;  // pixels a frame; pixels above its middle
  EXPECT_EQ(snowman.hsp, -pace);
  EXPECT_EQ(stage.find<obj_forkhitbox>().y, snowman.y - nose);
}

TEST_F(Runners, ASquireLeavesHisSteed) {
  destroy(put<obj_weeniesquire>(290));
  EXPECT_EQ(count<obj_weeniemount>(), 1);
}

TEST_F(Runners, ASquireRamsThroughBlocksIntoTheWall) {
  be_safe();
  pile_blocks(320);
  auto& squire = put<obj_weeniesquire>(290);
  stage.run(2);
  constexpr double near_wall = 100;  // x
  std::vector<double> speeds;        // to the left, on the way to the wall
  double fastest = 0;
  run_until([&] {
    // Speeds are kept only up to x 100, as the crash into the wall ends the charge and would spoil
    // the order. Equal neighbours pass as sorted; a single drop on the way fails.
    if (squire.x >= near_wall) speeds.push_back(-squire.hsp);
    fastest = std::max(fastest, -squire.hsp);
    return squire.state == states::stun;
  });
  EXPECT_TRUE(std::ranges::is_sorted(speeds)) << "blocks should not slow the squire down";
  EXPECT_NEAR(fastest, 24, 1.5);
  EXPECT_LT(squire.x, near_wall);
  EXPECT_FALSE(exists<obj_destroyable>());
}

TEST_F(Runners, ARatsLungeSparesARollingPlayer) {
  auto& rat = put<obj_badrat>(150);
  run_until([&] { return rat.sprite == spr_badrat_attack2; });
  stage.run(4);
  auto& blow = stage.find<obj_forkhitbox>();
  player.state = states::tumble;
  // The blow is applied by hand, so the outcome does not hang on whether the two boxes happen to
  // overlap in this frame.
  blow.touch(player);
  EXPECT_EQ(player.state, states::tumble);
}

TEST_F(Runners, ARatWaitsAndDashesForSixteenFrames) {
  be_safe();
  constexpr int waits_for = 50, dashes_for = 16;  // frames
  auto& rat = put<obj_badrat>(150);
  EXPECT_EQ(run_until([&] { return rat.state == states::throw_; }), waits_for);
  // The 16 frames count from the first one with the attack sprite, so what comes before it in the
  // attack has to be waited out.
  run_until([&] { return rat.sprite == spr_badrat_attack2; });
  EXPECT_EQ(run_until([&] { return rat.sprite != spr_badrat_attack2; }), dashes_for);
}

TEST_F(Runners, AHenSleepsUntilThePlayerIsNearAndRunsAwayFromHim) {
  be_safe();
  auto& hen = put<obj_banditochicken>(410);
  stage.run(20);
  EXPECT_EQ(hen.sprite, spr_banditochicken_sleep);
  // The hen sleeps at 410 pixels and should wake at 390. The player is on her left, so a facing of
  // 1 means away from him.
  player.x += 20;
  run_until([&] { return hen.state == states::charge; });
  EXPECT_EQ(hen.facing(), 1);
  EXPECT_EQ(run_until([] { return exists<obj_banditochicken_dynamite>(); }), hen.frames_to_throw);
}

TEST_F(Runners, AHensDynamiteSparesHerAndRatBlocks) {
  be_safe();
  auto& hen = put<obj_banditochicken>(390);
  run_until([] { return exists<obj_banditochicken_dynamite>(); });
  EXPECT_GE(run_until([] { return exists<obj_canonexplosion>(); }), 60);
  auto& blast = stage.find<obj_canonexplosion>();
  auto& rats = make<obj_ratblock>(player.x - 400, player.y - 300);
  // The one blast is moved onto the rat block and then onto the hen, so that a miss cannot be what
  // spares them.
  blast.x = rats.x;
  blast.y = rats.y;
  stage.run(2);
  EXPECT_TRUE(rats.alive());
  blast.x = hen.x;
  blast.y = hen.y;
  stage.run(2);
  EXPECT_TRUE(hen.alive());
}

TEST_F(Runners, DroppedTeethHurtOnlyOnceTheyHaveLanded) {
  auto& dropped = put<obj_noisey>(200, 200);
  dropped.bounce = true;
  stage.run(10);
  EXPECT_FALSE(exists<obj_baddiecollisionbox>());
  EXPECT_FALSE(exists<obj_forkhitbox>());
  EXPECT_GT(frames_in(dropped, states::stun), 20);
  stage.run(2);
  EXPECT_TRUE(exists<obj_baddiecollisionbox>());
  EXPECT_TRUE(exists<obj_forkhitbox>());
}

TEST_F(Runners, TeethThatFloatOffPayNothing) {
  auto& floater = make<obj_noisey>(128, -64);
  floater.state = states::float_;
  floater.x_to = 600;
  floater.y_to = 200;
  // A plain reference could not be used once the teeth are gone; the `Ref` can still be asked.
  const Ref<obj_noisey> still = floater;
  EXPECT_GT(frames_until([&] { return !still; }), 200);
  EXPECT_EQ(global.enemykilled, 0);
}

TEST_F(Runners, AnEliteMinijohnLeapsEveryTime) {
  be_safe();
  auto& john = put_elite<obj_minijohn>(200);
  for (int leap = 0; leap < 3; ++leap) EXPECT_GT(frames_in(john, states::rage), 20);
}

// An enemy that runs out of view falls asleep, and its hitbox disappears.
TEST(Sleepers, StillHurtWhenTheyWakeInTheMiddleOfAnAttack) {
  struct Case {
    Kind &foe, &hitbox;
    bool elite = false;
  };
  for (const Case& one : {Case{.foe = obj_peasanto::kind, .hitbox = obj_peasantohitbox::kind},
                          Case{.foe = obj_weeniesquire::kind, .hitbox = obj_forkhitbox::kind},
                          Case{.foe = obj_tank::kind, .hitbox = obj_minijohn_hitbox::kind, .elite = true},
                          Case{.foe = obj_robot::kind, .hitbox = obj_forkhitbox::kind},
                          Case{.foe = obj_farmerbaddie::kind, .hitbox = obj_forkhitbox::kind}}) {
    SCOPED_TRACE(one.foe.name);
    Meeting meeting;
    meeting.be_safe();
    auto& foe = static_cast<obj_baddie&>(make(one.foe, meeting.player.x + 190, meeting.player.y));
    foe.elite = one.elite;
    // The foe must be caught in the middle of its attack: without a hitbox to lose, the zero after
    // it falls asleep would prove nothing.
    meeting.run_until([&] { return count(one.hitbox) == 1; });
    put_to_sleep(foe);
    meeting.stage.run(3);
    EXPECT_EQ(count(one.hitbox), 0);
    wake(foe);
    meeting.stage.run(2);
    EXPECT_EQ(count(one.hitbox), 1);
  }
}

}  // namespace
