/*
 * Puts older enemies near the player one at a time, then lets them act or destroys them at once,
 * and checks what becomes of them, of the player and of the points in `global.collect`. Enemies
 * that are expected to vanish are held in a `Ref`, which turns false when its instance is gone.
 * `run_until` waits for an event and returns the number of frames that it took.
 */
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
  run_until([] { return exists<obj_cheeseslime>(); });
  throw_slime_at(*tank);
  EXPECT_FALSE(tank);
}

TEST_F(OlderFoes, TheSquireFallsToAGrabWhileHeIsDazed) {
  be_safe();
  const Ref<obj_weeniesquireOLD> squire = put<obj_weeniesquireOLD>(-300);
  // Both must hold before the grab: a squire who is dazed but still in the air is not ready for
  // it.
  run_until([&] { return squire->stun && squire->stands(); });
  player.x = squire->x + 90;  // within reach of a grab
  // The player was set to the right of the squire, so he has to face left to reach him.
  player.xscale = -1;
  stage.play("left+slap left*15");
  EXPECT_FALSE(squire);
  // The mount stays behind without its rider.
  EXPECT_EQ(count<obj_weeniemount>(), 1);
}

TEST_F(OlderFoes, TheSquireFallsToAnyBullet) {
  be_safe();
  const Ref<obj_weeniesquireOLD> squire = put<obj_weeniesquireOLD>(-300);
  // The bullet starts right on the squire, so the test depends neither on aim nor on a daze.
  make<obj_shotgunbullet>(squire->x, squire->y);
  stage.run(2);
  EXPECT_FALSE(squire);
  EXPECT_EQ(global.collect, 0) << "a squire pays no points";
}

TEST_F(OlderFoes, TheBinThrowsNothing) {
  const auto& bin = put<obj_trashOLD>(200);
  const int things_before = count<Instance>();
  run_until([&] { return bin.state == states::throw_; });
  // The bin is in its throwing state already, and 200 more frames give it time to throw. The count
  // covers instances of every kind, so it doesn't matter what would come out.
  stage.run(200);
  EXPECT_EQ(bin.state, states::throw_);
  EXPECT_LE(count<Instance>(), things_before + 1) << "only its contact box has come";
}

TEST_F(OlderFoes, ASausageManWithACigarSmokes) {
  put<obj_sausagemanOLD>(300).cigar = true;
  stage.run(2);
  EXPECT_TRUE(exists<obj_sausagemancigar>());
}

TEST_F(OlderFoes, EachSausageManPaysMoreThanTheLast) {
  // `paid` is the total so far, as the points add up: 10, then 10 + 20 = 30.
  for (const int paid : {10, 30}) {  // the first pays 10, the second 20 more
    destroy(put<obj_sausagemanOLD>(100));
    EXPECT_EQ(global.collect, paid);
  }
}

TEST_F(OlderFoes, ASausageManFliesAwayWhenHeIsShotAndStaysWhenHeIsStomped) {
  auto& shot = put<obj_sausagemanOLD>(100);
  shot.shot = true;
  destroy(shot);
  auto& stomped = put<obj_sausagemanOLD>(100);
  stomped.stomped();
  destroy(stomped);
  // An assertion, as the two bodies are dereferenced below. They are told apart by their order:
  // the shot one was destroyed first.
  ASSERT_EQ(count<obj_sausageman_dead>(), 2);
  EXPECT_GE(nth<obj_sausageman_dead>(0)->hsp, 30);
  EXPECT_EQ(nth<obj_sausageman_dead>(1)->hsp, 0);
}

TEST_F(OlderFoes, ASausageManWhoIsResetPaysNothingAndLeavesNoBody) {
  auto& reset = put<obj_sausagemanOLD>(100);
  reset.reset = true;
  // The flag has to be set before this call, since both the points and the body come from it.
  destroy(reset);
  EXPECT_EQ(global.collect, 0);
  EXPECT_FALSE(exists<obj_sausageman_dead>());
}

TEST_F(OlderFoes, AClownThrowsThePlayerUp) {
  put<obj_clownmatoOLD>(0);
  stage.run(2);
  // Upward speeds are negative, so a rise faster than 15 is a value below -15.
  constexpr double high_jump = -15;
  EXPECT_LT(player.vsp, high_jump);
}

TEST_F(OlderFoes, ABalloonBurstsInTwo) {
  put<obj_clownballoon>(-80);
  run_until([] { return count<obj_clownballoon_projectile>() == 2; });
}

TEST_F(OlderFoes, ABalloonCarriesThePlayerAgainAfterARideThatWasCutShort) {
  for (int ride = 0; ride < 2; ++ride) {
    put<obj_clownballoon_projectile>(0);
    stage.run(2);
    EXPECT_TRUE(player.skateboarding) << ride;  // a ride on a balloon counts as one
    // The ride ends from outside, without the balloon's doing. Anything that it left set would
    // keep the second balloon from taking the player.
    player.state = states::normal;  // as a door or water would do
    stage.run(5);
  }
}

TEST_F(OlderFoes, TheFallingCheeseSparesAPlayerInAScene) {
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
  // The limit of 30 frames is well below the bone's lifetime of 100, so it must strike before it
  // crumbles.
  run_until([&] { return player.state == states::hurt; }, 30);
}

}  // namespace
