// Totem, piranha, boulder, cannon, captain, dragon and boxes, each in its room.

#include "enemies/framework/spawners.h"
#include "enemies/roster/bombs.h"
#include "enemies/roster/set_pieces/boulder.h"
#include "enemies/roster/set_pieces/captain.h"
#include "enemies/roster/set_pieces/dragon.h"
#include "enemies/roster/set_pieces/piranha.h"
#include "enemies/roster/set_pieces/presents.h"
#include "enemies/roster/set_pieces/totem.h"
#include "global.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/run/vestiges.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/passages/doors.h"
#include "tests/enemies/roster/bout.h"

namespace {

TEST(Totem, TwoDanceAndThunderFallsThenSkidsAloneWakeIt) {
  Bout s("foes_totem");
  auto& totem = s.find<obj_totem>();
  s.until([&] { return totem.totem_count() == 2; });
  const Ref<obj_indiancheese> dancer = totem.cheeseID[0];
  for (int side : {-1, 1, -1}) s.until([&] { return (dancer->x - totem.x) * side > 64; });
  s.he.x = s.find<obj_totemcloud>().x;
  s.until([&] { return s.he.state == states::hurt; }, 200);
  EXPECT_TRUE(exists<obj_totemthunder>());

  destroy_all<obj_indiancheese>();
  s.run(60);
  EXPECT_FALSE(totem.active || exists<obj_totemthunder>());
  s.he.x = totem.x - 200;
  s.play("right+attack*50");
  for (int i = 0; i < 4 && !totem.active; ++i) s.play("left+attack*36 right+attack*36");
  EXPECT_TRUE(totem.active);
}

TEST(Howler, ThrowsOnTheSeventyFirstFrameAndDiesOfHisKnife) {
  Bout s;
  auto& howler = s.put<obj_indiancheese>(270);
  s.until([&] { return howler.state == states::rage; });
  EXPECT_EQ(s.until([] { return exists<obj_arcprojectile>(); }), 71);
  auto& knife = s.find<obj_arcprojectile>();
  s.parry(knife);
  s.until([&] { return knife.vsp > 0 && knife.y > howler.y - 30; }, 60);
  howler.x = knife.x;
  s.until([] { return !exists<obj_indiancheese>(); }, 10);
}

TEST(Howler, ThrowsAtEnemiesForAGhost) {
  Bout s;
  auto& howler = s.put<obj_indiancheese>(0);
  howler.playerid = s.he;
  howler.state = states::ghostpossess;
  s.tap(Key::slap);
  s.until([] { return exists<obj_arcprojectile>(); }, 30);
  EXPECT_EQ(s.find<obj_arcprojectile>().team, 1);
}

TEST(Piranha, ASignLetsThemLooseOnceAndTheyAreWorthNothing) {
  Bout s("foes_hazards");
  destroy_all<obj_piraneapple>();
  const int points = global.collect;
  s.he.x = s.find<obj_piraneapple_sign>().x, s.he.y = 434;
  s.run(20);
  EXPECT_EQ(count<obj_piraneapple>(), 2);
  destroy(s.find<obj_piraneapple>());
  EXPECT_EQ(global.collect, points);
  s.until([&] { return s.he.state == states::hurt; }, 120);
}

TEST(Piranha, PrefersAHamAndDiesOfAParry) {
  Bout s;
  auto& fish = s.put<obj_piraneapple>(300);
  auto& ham = s.put<obj_ham>(500);
  s.run(30);
  EXPECT_GT(fish.x, s.he.x + 400);
  remove(ham);
  s.until([&] { return fish.x - s.he.x < 150; });
  s.tap(Key::taunt);
  s.until([&] { return !fish.alive(); }, 10);
  EXPECT_FALSE(s.he.hurted);
}

TEST(Piranha, TheFlyingOneBitesAndFliesOn) {
  Bout s;
  s.put<obj_pineappleprojectilespawn>(200);
  s.until([&] { return s.he.state == states::hurt; });
  s.run(2);
  auto& fish = s.find<obj_bazooka>();
  make<obj_shotgunbullet>(fish.x, fish.y).spd = 0;
  s.run(2);
  EXPECT_FALSE(exists<obj_bazooka>());
  EXPECT_EQ(global.combo, 1);
}

TEST(Boulder, ASlamWakesItAndItBreaksTheWallBelowTheSlope) {
  Bout s("foes_hazards");
  auto& boulder = s.find<obj_boulder>();
  s.run(60);
  ASSERT_FALSE(boulder.active);
  const int blocks = count<obj_destructibles>();
  s.play("jump*20 down*30 none");
  s.until([&] { return boulder.x > 27 * 32; });
  EXPECT_GT(boulder.b_movespeed, 6);
  EXPECT_LE(count<obj_destructibles>(), blocks - 4);
  s.until([] { return !exists<obj_noisedynamite>(); });
  s.until([&] { return boulder.facing() < 0; });
}

TEST(Boulder, RollsAwayFromWhoHasStompedIt) {
  Bout s;
  auto& boulder = s.put<obj_boulder>(10);
  s.he.y -= 90;
  s.until([&] { return boulder.state == states::stun; });
  s.until([&] { return boulder.state == states::walk; }, 40);
  EXPECT_EQ(boulder.facing(), 1);
}

TEST(Cannon, FiresOnItsBeatAlsoWhenItsRoomGivesNone) {
  Bout s;
  auto& cannon = s.put<obj_autocanon>(100);
  cannon.cooldownmax = 0;
  EXPECT_NE(cannon.complaint(), "");
  s.run(1);
  s.until([] { return !exists<obj_canongoblinbomb>(); });
  s.until([] { return exists<obj_canongoblinbomb>(); });
  destroy_all<obj_canongoblinbomb>();
  EXPECT_EQ(s.until([] { return exists<obj_canongoblinbomb>(); }), 100);
}

TEST(Captain, FollowsThroughTwoRoomsAndIsSentAway) {
  Bout s("foes_captain_a");
  s.play("right>640 none");
  s.until([&] { return s.he.state == states::hurt; });
  s.he.x = 54 * 32;
  s.play("none*60 right@foes_captain_b right>300 none");
  s.until([] { return exists<obj_frontcanonbomb>(); });
  EXPECT_EQ(count<obj_frontcanongoblin>(), 1);

  s.he.x = 44 * 32;  // that mark is aiming when he is sent away
  s.run(10).player().x = 34 * 32;
  s.until([] { return !exists<obj_frontcanongoblin>(); }, 180);
  for (auto& mark : all<obj_frontcanoncrosshair>()) EXPECT_FALSE(mark.visible);
}

TEST(Captain, ShellsTheEscapeAndEndsWithTheTime) {
  Bout s;
  s.he.targetDoor = "B";
  go_to_room(room_named("tower_escape9"));
  s.play("none*80 left+attack<3500");
  s.until([] { return exists<obj_frontcanonbomb>(); });
  go_to_room(room_named("timesuproom"));
  EXPECT_FALSE((s.run(2), exists<obj_frontcanongoblin>()));
}

TEST(Dragon, BreathesTwoFlamesStompsFiveBallsAndLeavesItsKey) {
  Bout s("foes_dragon");
  auto& dragon = s.find<obj_cheesedragon>();
  s.until([] { return exists<obj_cheesedragonflames>(); });
  EXPECT_EQ(s.until([] { return count<obj_cheesedragonflames>() == 2; }), 30);
  s.until([&] { return s.he.state == states::fireass; });
  dragon.stomps_next = true;
  s.until([] { return count<obj_bowlingball>() == 5; });
  s.until([&] { return s.he.state == states::stunned; });

  s.play("none*90 right>150 right+slap*10 right>520 none*5 slap*2 none");
  s.until([] { return exists<obj_giantkey>(); }, 120);
  restart_room();
  s.run(3);
  EXPECT_TRUE(exists<obj_giantkey>() && !exists<obj_cheesedragon>());
}

TEST(Boxes, AreWonByTwentyHitsOnTheRealOne) {
  Bout s("foes_boxes");
  s.until([] { return global.miniboss; });
  int decoys_hit = 0;
  bool spawner = false, ice = false, bomb = false;
  s.until([&] {
    spawner |= exists<obj_baddiespawner>(), bomb |= exists<obj_pizzagoblinbomb>();
    ice |= exists<obj_iceblockminiboss>() && s.find<obj_iceblockminiboss>().visible;
    for (auto& box : all<obj_presentbox>()) {
      if (box.is_shut() || box.frame < 1 || (global.boxhp == 2 && !bomb)) continue;
      if (box.character != 0 && decoys_hit++ > 0) continue;
      s.he.x = box.x, s.he.y = box.y;
      s.he.state = states::handstandjump, s.he.show(s.he.spr_suplexdash);
      break;
    }
    return !exists<obj_presentbox>();
  }, 6000);
  EXPECT_TRUE(spawner && ice && bomb && decoys_hit);
  EXPECT_FALSE(global.miniboss || exists<obj_baddiespawner>() || exists<obj_doorblocked>());
  restart_room();
  s.run(3);
  EXPECT_FALSE(exists<obj_presentbox>() || exists<obj_santasleight2>());
}

TEST(Boxes, AreLostOnTime) {
  Bout s("foes_boxes");
  s.until([] { return global.miniboss; });
  EXPECT_NEAR(s.until([&] { return s.he.state == states::ejected; }, 6100), 6000, 5);
  EXPECT_EQ(count<obj_presentbox>(), 5);
}

}  // namespace
