// Things that a player uses up, and things that are only there to be seen, in the practice room "prizes"

#include "level/cycle/escape/countdown.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/toys/asteroid.h"
#include "level/objects/toys/cards.h"
#include "level/objects/toys/props.h"
#include "level/objects/toys/visitors.h"
#include "level/objects/toys/war_terminal.h"
#include "level/objects/toys/weapon_machine.h"
#include "player/moveset/breakdance.h"
#include "tests/level/objects/visit.h"
#include "transformations/milk.h"
#include "transformations/rides/rocket.h"

namespace {

// Each test gets a fixture of its own and so a new visit to the room, two frames old. It puts the
// player at a thing or walks him by a key script, then compares what is left and the counters in
// global. Where a thing must stay used up, come_again leaves the room and enters it again by door
// A.
struct Prizes : testing::Test {
  Visit v{"prizes"};
};

TEST_F(Prizes, CardsPayWhenTheLastOfAHandIsTurned) {
  const int cards = count<obj_flush>();
  v.play("right>350 none*60");  // over two of the three cards
  EXPECT_EQ(global.collect, 0);
  v.play("right>600 none*60");
  // The hand pays as a whole: three cards at 50 make 150, while two turned cards had paid nothing.
  EXPECT_EQ(global.collect, 3 * 50);
  v.come_again();
  EXPECT_EQ(count<obj_flush>(), cards - 3) << "the other hand is not complete yet";
}

TEST_F(Prizes, MilkAlwaysEndsTheJetpackButPaysOnce) {
  for (int drinks = 0; drinks < 2; ++drinks) {
    global.noisejetpack = true;
    // The wait for actor must come first: stand_at has just set the state to normal, so a wait for
    // normal alone would end at once.
    v.stand_at(v.find<obj_freemilk>()).play("none?actor none?normal");
    EXPECT_FALSE(global.noisejetpack);
    // The total is 1000 after either round, so the second drink adds nothing.
    EXPECT_EQ(global.collect, 1000);
  }
}

TEST_F(Prizes, TheWeaponMachineTakesFourCoinsWhenThePlayerJumpsAgainstIt) {
  // The refusal is tried first, while the machine is still unsold: 3 coins are too few and stay,
  // then 5 - 4 leaves 1.
  const struct {
    int coins, coins_after;
  } cases[] = {{.coins = 3, .coins_after = 3}, {.coins = 5, .coins_after = 1}};
  for (const auto& c : cases) {
    global.pizzacoin = c.coins;
    v.stand_at(v.find<obj_weaponmachine>()).play("none*3 jump*20 none*60");
    EXPECT_EQ(global.pizzacoin, c.coins_after);
  }
  v.come_again();
  EXPECT_FALSE(exists<obj_weaponmachine>());
}

TEST_F(Prizes, TheTerminalAddsItsTimeOnce) {
  auto& clock = make<obj_wartimer>();
  const auto& terminal = v.find<obj_nuketerminal>();
  // Worked out before the player touches the terminal, which is gone in the end. A terminal with 1
  // minute and 30 seconds would add 90.
  const int with_bonus = clock.seconds_left() + terminal.minutes * 60 + terminal.seconds;
  v.stand_at(terminal).run(2);
  v.come_again();
  EXPECT_EQ(clock.seconds_left(), with_bonus);
  EXPECT_FALSE(exists<obj_nuketerminal>());
}

TEST_F(Prizes, OnlyTheRocketBreaksAnAsteroid) {
  v.stand_at(v.find<obj_asteroid>()).run(3);
  // Without an asteroid here, the check after the flight would pass for nothing.
  ASSERT_TRUE(exists<obj_asteroid>());
  v.stand_at(v.find<obj_rocket>()).play("none?rocket none>1500");
  EXPECT_FALSE(exists<obj_asteroid>());
  EXPECT_EQ(global.collect, 100);
}

struct Props : Prizes {};

TEST_F(Props, TheSaucerAndTheDragonAreSeenOnce) {
  const Id saucer = v.find<obj_ufoexterior>().id();
  v.run(80);
  EXPECT_TRUE(exists<obj_alienbyebye>());
  EXPECT_TRUE(exists<obj_cheesedragonshadow>());
  v.come_again();
  for (const Kind* kind : {&obj_ufoexterior::kind, &obj_alienbyebye::kind, &obj_cheesedragonshadow::kind})
    EXPECT_EQ(count(*kind), 0) << kind->name;
  EXPECT_TRUE(global.escaperoom.holds(saucer)) << "a lap should bring the saucer back";
}

TEST_F(Props, TheMechMovesOnlyWhilePowered) {
  auto& mech = v.find<obj_pizzamech>();
  v.player().x = mech.x + 100;  // above the platform
  v.player().y = mech.y - 60;
  v.run(30);
  // The player's weight alone must not move the platform.
  EXPECT_EQ(mech.y, mech.start_y);
  mech.poweredon = true;
  v.run(10);
  EXPECT_NE(mech.y, mech.start_y);
}

TEST_F(Props, TheBeeStandsStillDuringATaunt) {
  const auto& bee = make<obj_beedeco>(300, 200);
  v.play("taunt*3");
  // Read after three frames, when the taunt has taken hold; the bee may move before that.
  const double where = bee.x;
  v.play("taunt*10");
  EXPECT_EQ(bee.x, where);
  v.play("none?normal none*2");
  EXPECT_NE(bee.x, where);
}

TEST_F(Props, ALongTauntBringsAMusicBoxUntilThePlayerRunsOn) {
  v.play("taunt*163");  // by then the dance is fast enough for music
  EXPECT_TRUE(exists<obj_beatbox>());
  v.play("right>400");
  EXPECT_FALSE(exists<obj_beatbox>());
}

TEST_F(Props, TheMascotLeavesWhenThePlayerComesNear) {
  make<obj_KLV>(700, Visit::floor_y);
  v.run(3);
  EXPECT_TRUE(exists<obj_KLV>());
  v.play("right>400");
  EXPECT_FALSE(exists<obj_KLV>());
}

}  // namespace
