// People and animals in the practice room "folk", and the things in the practice room "prizes"

#include "level/objects/toys/cards.h"

#include "enemies/roster/walkers/slime.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/toys/cow.h"
#include "level/objects/toys/farmers.h"
#include "level/objects/toys/pigs.h"
#include "level/objects/toys/prizes.h"
#include "level/objects/toys/props.h"
#include "level/objects/toys/stringycheese.h"
#include "level/objects/toys/visitors.h"
#include "level/objects/toys/war_rider.h"
#include "level/objects/toys/warriors.h"
#include "player/moveset/breakdance.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"
#include "tests/transformations/givers.h"
#include "transformations/hen.h"
#include "transformations/rocket.h"

namespace {

// A step such as "none?stringfall" or "none^100" throws, and so fails the test, if what it waits for never happens.

TEST(StringyCheese, SlingsThePlayerUpTheWayHeSwings) {
  Visit v("folk");
  v.stand_at(v.find<obj_stringycheese>(), 250).play("left?stringfall left?jump");
  EXPECT_EQ(v.player().vsp, -20);
  EXPECT_EQ(v.player().xscale, -1);
  v.play("none^100");
}

TEST(StringyCheese, CatchesAndReleasesThePlayerWithoutTurningHim) {
  for (const int way : {1, -1}) {
    Stage s(hall_of(80, 30));
    obj_player& player = s.run(3).player();
    make<obj_stringycheese>(player.x, player.y - 260);
    player.state = states::punch;
    player.movespeed = 10 * way;
    player.xscale = way;
    player.vsp = -12;
    const double x = player.x;
    s.play("none?stringfall none*30");
    EXPECT_GT((player.x - x) * way, 100) << way;
  }
}

TEST(StringyCheese, ReleasesAPlayerWhoIsStuckUnderACeiling) {
  Visit v("folk");
  auto& cheese = v.find<obj_stringycheese>();
  make<obj_solid>(cheese.x - 320, 340).scale_x = 20;
  v.stand_at(cheese).play("none?stringfall none?normal");
  EXPECT_EQ(cheese.shootbuffer, 20) << "the hand should wait before it grabs again";
}

TEST(StringyCheese, ReleasesThePlayerAlsoAfterAHitStop) {
  Visit v("folk");
  v.stand_at(v.find<obj_stringycheese>()).play("none?stringfall").player().hit_stop(5);
  v.play("none^100");
}

TEST(Cow, StandsInTheWayUntilTheHenPecksItAndThenRunsThroughBlocks) {
  Visit v("folk");
  auto& cow = v.find<obj_cow>();
  v.stand_at(v.find<obj_duva>()).play("none?duva right*90");
  EXPECT_LT(v.player().x, cow.x - 40);
  make<obj_cheeseslime>(1400, 402);
  v.play("slap none*90");
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_EQ(global.enemykilled, 1);
  EXPECT_EQ(v.run(300).find<obj_cow>().facing(), -1) << "a wall should turn the cow";
}

TEST(Folk, FarmersAndWarriorsFollowThePlayerAndAreNotFoundTwice) {
  Visit v("folk");
  v.stand_at(v.find<obj_farmerpeasanto>()).play("right>2300 none*40");
  v.come_again();
  EXPECT_EQ(global.hasfarmer, (std::array{true, true, true}));
  EXPECT_EQ(count<obj_farmer1follow>(), 3);
  EXPECT_EQ(count<obj_toppinwarrior>(), 5);
  EXPECT_FALSE(exists<obj_farmerparent>() || exists<obj_toppinwarriorbutton>());
}

TEST(Folk, TheRatMissileFindsTheNearestEnemy) {
  Visit v("folk");
  v.find<obj_cheeseslime>().movespeed = 0;
  v.stand_at(v.find<obj_cheeseslime>()).player().x = 2400;  // near the rat, which then fires
  v.run(150);
  EXPECT_FALSE(exists<obj_cheeseslime>() || exists<obj_vavevar_warmissile>() || exists<obj_vavevar_war>());
  EXPECT_EQ(global.enemykilled, 1);
}

TEST(Folk, APigPosesForEveryTauntAndCountsOnce) {
  Visit v("rides_b");
  const auto& pig = v.find<obj_pigcitizen>();
  for (int taunts = 0; taunts < 2; ++taunts) {
    v.stand_at(pig, -60).play("taunt none*3");
    EXPECT_EQ(pig.sprite, spr_pigcitizen_male_pose);
    EXPECT_TRUE(global.saveroom.holds(pig.id()));
    v.play("none?normal none*2");
    EXPECT_EQ(pig.sprite, spr_pigcitizen_male_walk);
  }
}

TEST(Prizes, CardsPayWhenTheLastOfAGroupIsTurned) {
  Visit v("prizes");
  v.play("right>350 none*60");
  EXPECT_EQ(global.collect, 0);
  v.play("right>600 none*60");
  EXPECT_EQ(global.collect, 150);
  v.come_again();
  EXPECT_EQ(count<obj_flush>(), 2);
}

TEST(Prizes, MilkAlwaysEndsTheJetpackButPaysOnce) {
  Visit v("prizes");
  for (int drinks = 0; drinks < 2; ++drinks) {
    global.noisejetpack = true;
    v.stand_at(v.find<obj_freemilk>()).play("none?actor none?normal");
    EXPECT_FALSE(global.noisejetpack);
    EXPECT_EQ(global.collect, 1000);
  }
}

TEST(Prizes, TheWeaponMachineTakesFourCoinsWhenThePlayerJumpsAgainstIt) {
  Visit v("prizes");
  for (int coins : {3, 5}) {
    global.pizzacoin = coins;
    v.stand_at(v.find<obj_weaponmachine>()).play("none*3 jump*20 none*60");
    EXPECT_EQ(global.pizzacoin, coins < 4 ? coins : coins - 4);
  }
  v.come_again();
  EXPECT_FALSE(exists<obj_weaponmachine>());
}

TEST(Prizes, TheTerminalAddsItsTimeOnce) {
  Visit v("prizes");
  auto& clock = make<obj_wartimer>();
  const int before = clock.seconds_left();
  v.stand_at(v.find<obj_nuketerminal>()).run(2);
  v.come_again();
  EXPECT_EQ(clock.seconds_left(), before + 90);
  EXPECT_FALSE(exists<obj_nuketerminal>());
}

TEST(Prizes, OnlyTheRocketBreaksAnAsteroid) {
  Visit v("prizes");
  v.stand_at(v.find<obj_asteroid>()).run(3);
  ASSERT_TRUE(exists<obj_asteroid>());
  v.stand_at(v.find<obj_rocket>()).play("none?rocket none>1500");
  EXPECT_FALSE(exists<obj_asteroid>());
  EXPECT_EQ(global.collect, 100);
}

TEST(Prizes, TheSaucerAndTheDragonAreSeenOnce) {
  Visit v("prizes");
  const Id saucer = v.find<obj_ufoexterior>().id();
  v.run(80);
  EXPECT_TRUE(exists<obj_alienbyebye>() && exists<obj_cheesedragonshadow>());
  v.come_again();
  EXPECT_FALSE(exists<obj_ufoexterior>() || exists<obj_alienbyebye>() || exists<obj_cheesedragonshadow>());
  EXPECT_TRUE(global.escaperoom.holds(saucer)) << "a lap should bring the saucer back";
}

TEST(Props, TheMechMovesOnlyWhilePowered) {
  Visit v("prizes");
  auto& mech = v.find<obj_pizzamech>();
  v.player().x = mech.x + 100;
  v.player().y = mech.y - 60;
  EXPECT_EQ(v.run(30).find<obj_pizzamech>().y, mech.start_y);
  mech.poweredon = true;
  EXPECT_NE(v.run(10).find<obj_pizzamech>().y, mech.start_y);
}

TEST(Props, TheBeeStandsStillDuringATaunt) {
  Visit v("prizes");
  const auto& bee = make<obj_beedeco>(300, 200);
  v.play("taunt*3");
  const double where = bee.x;
  v.play("taunt*10");
  EXPECT_EQ(bee.x, where);
}

TEST(Props, ALongTauntBringsAMusicBoxUntilThePlayerRunsOn) {
  Visit v("prizes");
  v.play("taunt*163");
  EXPECT_TRUE(exists<obj_beatbox>());
  v.play("right>400");
  EXPECT_FALSE(exists<obj_beatbox>());
}

TEST(Props, TheMascotLeavesWhenThePlayerComesNear) {
  Visit v("prizes");
  make<obj_KLV>(700, 448);
  v.run(3);
  EXPECT_TRUE(exists<obj_KLV>());
  v.play("right>400");
  EXPECT_FALSE(exists<obj_KLV>());
}

}  // namespace
