#include "attic/enemies/foes.h"
#include "attic/enemies/missiles.h"
#include "attic/enemies/squire.h"
#include "attic/enemies/tank.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "level/objects/blows/bullet.h"
#include "tests/enemies/roster/meeting.h"
#include "transformations/rides/weenie.h"

namespace {

using OlderFoes = Meetings;

TEST_F(OlderFoes, TheTankLetsOutSlimesUntilAThrownOneEndsIt) {
  be_safe();
  const Ref<obj_tankOLD> tank = put<obj_tankOLD>(390);
  EXPECT_GE(frames_until([] { return exists<obj_cheeseslime>(); }, 900), 0);
  auto& thrown = make<obj_cheeseslime>(tank->x, tank->y - 30);
  thrown.be_thrown_back(0, 2);
  thrown.thrown = true;
  stage.run(2);
  EXPECT_FALSE(tank);
}

TEST_F(OlderFoes, TheSquireFallsToAGrabWhileHeIsDazed) {
  be_safe();
  const Ref<obj_weeniesquireOLD> squire = put<obj_weeniesquireOLD>(-300);
  run_until([&] { return squire->stun && squire->stands(); });
  player.x = squire->x + 90;  // within reach of a grab
  player.xscale = -1;
  stage.play("left+slap left*15");
  EXPECT_FALSE(squire);
  EXPECT_EQ(count<obj_weeniemount>(), 1);
}

TEST_F(OlderFoes, TheSquireFallsToAnyBullet) {
  be_safe();
  const Ref<obj_weeniesquireOLD> squire = put<obj_weeniesquireOLD>(-300);
  make<obj_shotgunbullet>(squire->x, squire->y);
  stage.run(2);
  EXPECT_FALSE(squire);
  EXPECT_EQ(global.collect, 0);
}

TEST_F(OlderFoes, TheBinThrowsNothing) {
  const auto& bin = put<obj_trashOLD>(200);
  const int things_before = count<Instance>();
  run_until([&] { return bin.state == states::throw_; });
  stage.run(200);
  EXPECT_EQ(bin.state, states::throw_);
  EXPECT_LE(count<Instance>(), things_before + 1) << "only its contact box has come";
}

TEST(OlderWalkers, ASausageManWithACigarSmokes) {
  Meeting s;
  s.put<obj_sausagemanOLD>(300).cigar = true;
  s.stage.run(2);
  EXPECT_TRUE(exists<obj_sausagemancigar>());
}

TEST(OlderWalkers, AClownThrowsThePlayerUp) {
  Meeting s;
  s.put<obj_clownmatoOLD>(0);
  s.stage.run(2);
  constexpr double high_jump = -15;
  EXPECT_LT(s.player.vsp, high_jump);
}

TEST(OlderWalkers, ABalloonBurstsInTwo) {
  Meeting s;
  s.put<obj_clownballoon>(-80);
  s.run_until([] { return count<obj_clownballoon_projectile>() == 2; });
}

TEST(OlderWalkers, ABalloonCarriesThePlayerAgainAfterARideThatWasCutShort) {
  Meeting s;
  for (int ride = 0; ride < 2; ++ride) {
    s.put<obj_clownballoon_projectile>(0);
    s.stage.run(2);
    EXPECT_TRUE(s.player.skateboarding) << ride;
    s.player.state = states::normal;  // as a door or water would do
    s.stage.run(5);
  }
}

TEST(OlderWalkers, EachSausageManPaysMoreAndOnlyAShotOneFliesAway) {
  Meeting s;
  auto& shot = s.put<obj_sausagemanOLD>(100);
  auto& stomped = s.put<obj_sausagemanOLD>(100);
  auto& reset = s.put<obj_sausagemanOLD>(100);
  shot.shot = true;
  stomped.stomped();
  reset.reset = true;
  destroy(shot);
  EXPECT_EQ(global.collect, 10);
  destroy(stomped);
  EXPECT_EQ(global.collect, 10 + 20);
  destroy(reset);
  EXPECT_EQ(global.collect, 10 + 20) << "one that is reset pays nothing";
  ASSERT_EQ(count<obj_sausageman_dead>(), 2) << "one that is reset leaves no body";
  EXPECT_GE(nth<obj_sausageman_dead>(0)->hsp, 30) << "the body of the one that was shot flies away";
  EXPECT_EQ(nth<obj_sausageman_dead>(1)->hsp, 0) << "the body of the one that was stomped stays";
}

TEST_F(OlderFoes, TheFallingCheeseTakesOnlyAPlayerWithinReach) {
  for (const auto& [state, taken] : {std::pair{states::actor, false}, {states::normal, true}}) {
    player.state = state;
    put<obj_stickycheeseprojectile>(0);
    stage.run(2);
    EXPECT_EQ(player.is(traits::cheesed), taken) << states::name(state);
  }
}

TEST_F(OlderFoes, TheHensBoneCrumblesOnTheFloorAndHurtsAPlayer) {
  constexpr int lifetime = 100;  // frames
  const Ref<obj_banditochicken_projectile> bone = put<obj_banditochicken_projectile>(200, 100);
  EXPECT_NEAR(run_until([&] { return !bone; }), lifetime, 1);
  put<obj_banditochicken_projectile>(0, 100);
  run_until([&] { return player.state == states::hurt; }, 30);
}

}  // namespace
