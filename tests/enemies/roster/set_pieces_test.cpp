// Totem, piranha, boulder, cannon and dragon, most of them in their practice rooms.

#include "enemies/roster/set_pieces/boulder.h"
#include "enemies/roster/set_pieces/dragon.h"
#include "enemies/roster/set_pieces/howler.h"
#include "enemies/roster/set_pieces/piranha.h"
#include "enemies/roster/set_pieces/totem.h"
#include "global.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/run/vestiges.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blows/bombs.h"
#include "presentation/camera.h"
#include "tests/enemies/roster/meeting.h"
#include "tests/tracks.h"

namespace {

TEST(Totem, TwoHowlersDanceToAndFroAndBringThunder) {
  Tracks tracks;
  tracks.add("sfx_enemies_tribaldance");
  Meeting s(room_named("foes_totem"));
  auto& totem = s.stage.find<obj_totem>();
  s.run_until([&] { return totem.totem_count() == 2; });
  EXPECT_EQ(global.totemmult, 0);
  const Ref<obj_indiancheese> dancer = totem.cheeseID[0];
  // The dancer has to get more than 64 pixels from the totem on the left, the right and the left
  // again. At 70 pixels to the left, -70 * -1 = 70 fulfils the first condition.
  for (int side : {-1, 1, -1}) s.run_until([&] { return (dancer->x - totem.x) * side > 64; });
  s.player.x = s.stage.find<obj_totemcloud>().x;
  s.run_until([&] { return s.player.state == states::hurt; }, 200);
  EXPECT_TRUE(exists<obj_totemthunder>());
  s.stage.run(12);
  EXPECT_EQ(global.totemmult, 0.5) << "the level's music should be quieter";

  // The totem depends on its dancers: without them it should be inactive after 60 frames, with no
  // thunder left and the music's multiplier back at 0.
  destroy_all<obj_indiancheese>();
  s.stage.run(60);
  EXPECT_FALSE(totem.active || exists<obj_totemthunder>());
  EXPECT_EQ(global.totemmult, 0);
}

TEST(Totem, WakesWhenThePlayerSkidsToAndFroBesideIt) {
  Meeting s(room_named("foes_totem"));
  // With the howlers gone, they cannot be what wakes the totem.
  destroy_all<obj_indiancheese>();
  auto& totem = s.stage.find<obj_totem>();
  s.player.x = totem.x - 200;
  s.stage.play("right+attack*50");
  // Up to four rounds of skidding are allowed, and the loop ends after the round in which the
  // totem wakes.
  for (int i = 0; i < 4 && !totem.active; ++i) s.stage.play("left+attack*36 right+attack*36");
  EXPECT_TRUE(totem.active);
}

TEST(Howler, HowlsBeforeItThrowsAndDiesOfItsParriedKnife) {
  Meeting s;
  auto& howler = s.put<obj_indiancheese>(270);
  s.run_until([&] { return howler.state == states::rage; });
  constexpr int howls_for = 71;  // frames
  EXPECT_EQ(s.run_until([] { return exists<obj_arcprojectile>(); }), howls_for);
  auto& knife = s.stage.find<obj_arcprojectile>();
  s.parry(knife);
  // The parried knife need not come down on the howler by itself. So the test waits until it falls
  // and is less than 30 pixels above the howler's position, or already below that, and then puts
  // the howler in line with it.
  s.run_until([&] { return knife.vsp > 0 && knife.y > howler.y - 30; }, 60);
  howler.x = knife.x;
  s.run_until([] { return !exists<obj_indiancheese>(); }, 10);
}

TEST(Howler, ThrowsAtEnemiesWhenAGhostPossessesIt) {
  Meeting s;
  auto& howler = s.put<obj_indiancheese>(0);
  howler.playerid = s.player;
  // The howler's side of the possession is enough here: the player himself is not put into that
  // state.
  howler.state = states::ghostpossess;
  s.stage.tap(Key::slap);
  s.run_until([] { return exists<obj_arcprojectile>(); }, 30);
  EXPECT_EQ(s.stage.find<obj_arcprojectile>().team, obj_baddiehurtbox::against_enemies);
}

TEST(Piranha, ASignReleasesTwoWhichPayNothing) {
  Meeting s(room_named("foes_hazards"));
  destroy_all<obj_piraneapple>();
  const int points = global.collect;
  s.player.x = s.stage.find<obj_piraneapple_sign>().x;
  constexpr double in_water = 434;
  s.player.y = in_water;
  s.stage.run(20);
  EXPECT_EQ(count<obj_piraneapple>(), 2);
  destroy(s.stage.find<obj_piraneapple>());
  EXPECT_EQ(global.collect, points);
  s.run_until([&] { return s.player.state == states::hurt; }, 120);
}

TEST(Piranha, PrefersAHamAndDiesOfAParry) {
  Meeting s;
  auto& fish = s.put<obj_piraneapple>(300);
  auto& ham = s.put<obj_ham>(500);
  s.stage.run(30);
  EXPECT_GT(fish.x, s.player.x + 400);
  // While the ham is there the piranha prefers it, so it might not come near enough for a parry.
  remove(ham);
  s.run_until([&] { return fish.x - s.player.x < 150; });
  s.stage.tap(Key::taunt);
  s.run_until([&] { return !fish.alive(); }, 10);
  EXPECT_FALSE(s.player.hurted);
}

TEST(Piranha, TheFlyingPiranhaBitesAndFliesOn) {
  Meeting s;
  s.put<obj_pineappleprojectilespawn>(200);
  s.run_until([&] { return s.player.state == states::hurt; });
  s.stage.run(2);
  auto& fish = s.stage.find<obj_bazooka>();
  make<obj_shotgunbullet>(fish.x, fish.y).spd = 0;
  s.stage.run(2);
  EXPECT_FALSE(exists<obj_bazooka>());
  EXPECT_EQ(global.combo, 1);
}

TEST(Boulder, ASlamWakesItAndItBreaksTheWallBelowTheSlope) {
  Meeting s(room_named("foes_hazards"));
  auto& boulder = s.stage.find<obj_boulder>();
  s.stage.run(60);
  ASSERT_FALSE(boulder.active);
  // The blocks are counted before the slam, so that the check below needs no fixed number for the
  // room; at least four have to go.
  const int blocks = count<obj_destructibles>();
  s.stage.play("jump*20 down*30 none");
  constexpr double below_slope = 27 * cell;
  s.run_until([&] { return boulder.x > below_slope; });
  EXPECT_GT(boulder.b_movespeed, 6);
  EXPECT_LE(count<obj_destructibles>(), blocks - 4);
  s.run_until([] { return !exists<obj_noisedynamite>(); });
  s.run_until([&] { return boulder.facing() < 0; });
}

TEST(Boulder, WakesWhenTheViewShakesByTenPixelsButNotByNine) {
  Meeting s;
  auto& boulder = s.put<obj_boulder>(200);
  // One boulder serves both rounds, so nine pixels have to come first: after ten it should be
  // awake.
  for (int pixels : {9, 10}) {
    shake(pixels, 30);
    s.stage.run(2);
    EXPECT_EQ(boulder.active, pixels == 10);
  }
}

TEST(Boulder, RollsAwayFromAPlayerWhoStompsIt) {
  Meeting s;
  auto& boulder = s.put<obj_boulder>(10);
  s.player.y -= 90;
  s.run_until([&] { return boulder.state == states::stun; });
  s.run_until([&] { return boulder.state == states::walk; }, 40);
  // The boulder was put 10 pixels to the right of the player, so away from him is to the right.
  EXPECT_EQ(boulder.facing(), 1);
}

TEST(Cannon, FiresEveryHundredFramesWhenItsRoomSetsNoPause) {
  Meeting s;
  auto& cannon = s.put<obj_autocanon>(100);
  cannon.cooldownmax = 0;
  EXPECT_NE(cannon.complaint(), "");
  s.stage.run(1);
  s.run_until([] { return !exists<obj_canongoblinbomb>(); });
  // The pause is measured from shot to shot: first no bomb is left, then one appears, and from
  // that frame on the frames to the next one are counted.
  s.run_until([] { return exists<obj_canongoblinbomb>(); });
  destroy_all<obj_canongoblinbomb>();
  EXPECT_EQ(s.run_until([] { return exists<obj_canongoblinbomb>(); }), 100);
}

TEST(Cannon, NothingPilesUpInTenMinutes) {
  Meeting s;
  s.be_safe();
  s.put<obj_autocanon>(-100);
  s.put<obj_autocanon>(100, 600).cooldownrandom = true;  // this one fires over the wall and out of the room
  int most[10] = {};
  // Ten minutes are 36000 frames at 60 a second, and each entry of `most` keeps the peak of one
  // minute: frame 7199 still belongs to entry 1, frame 7200 to entry 2.
  for (int frame = 0; frame < 36000; ++frame, s.stage.run(1))
    most[frame / 3600] = std::max(most[frame / 3600], count<Instance>());
  // The last minute's peak may be ten above that of the first, which leaves room for chance, as
  // one cannon has a random pause.
  EXPECT_LE(most[9], most[0] + 10);
}

TEST(Dragon, BreathesTwoFlamesAndShakesDownFiveBalls) {
  Meeting s(room_named("foes_dragon"));
  s.run_until([] { return exists<obj_cheesedragonflames>(); });
  EXPECT_EQ(s.run_until([] { return count<obj_cheesedragonflames>() == 2; }), 30);
  s.run_until([&] { return s.player.state == states::fireass; });
  s.stage.find<obj_cheesedragon>().stomps_next = true;
  s.run_until([] { return count<obj_bowlingball>() == 5; });
  s.run_until([&] { return s.player.state == states::stunned; });
}

// The player throws the junk that lies in the room. He leaves the key, and comes back for it.
TEST(Dragon, DiesOfJunkAndLeavesItsKey) {
  Meeting s(room_named("foes_dragon"));
  s.stage.play("right>150 right+slap*10 right>520 none*5 slap*2 none");
  s.run_until([] { return exists<obj_giantkey>(); }, 120);
  // Starting the room anew must neither bring back the dragon nor lose the key.
  restart_room();
  s.stage.run(3);
  EXPECT_TRUE(exists<obj_giantkey>());
  EXPECT_FALSE(exists<obj_cheesedragon>());
}

}  // namespace
