// Totem, piranha, boulder, cannon, captain, dragon and boxes, most of them in their practice rooms.

#include "enemies/framework/spawners.h"
#include "enemies/roster/set_pieces/boulder.h"
#include "enemies/roster/set_pieces/captain.h"
#include "enemies/roster/set_pieces/dragon.h"
#include "enemies/roster/set_pieces/piranha.h"
#include "enemies/roster/set_pieces/presents.h"
#include "enemies/roster/set_pieces/totem.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/vestiges.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/passages/doors.h"
#include "presentation/camera.h"
#include "tests/enemies/roster/meeting.h"
#include "tests/menus/sitting.h"
#include "tests/tracks.h"

namespace {

TEST(Totem, TwoDancersBringThunderAndLaterSkidsWakeItAgain) {
  Tracks tracks;
  tracks.add("sfx_enemies_tribaldance");
  Meeting s(room_named("foes_totem"));
  auto& totem = s.stage.find<obj_totem>();
  s.until([&] { return totem.totem_count() == 2; });
  EXPECT_EQ(global.totemmult, 0);
  const Ref<obj_indiancheese> dancer = totem.cheeseID[0];
  for (int side : {-1, 1, -1}) s.until([&] { return (dancer->x - totem.x) * side > 64; });
  s.player.x = s.stage.find<obj_totemcloud>().x;
  s.until([&] { return s.player.state == states::hurt; }, 200);
  EXPECT_TRUE(exists<obj_totemthunder>());
  s.stage.run(12);
  EXPECT_EQ(global.totemmult, 0.5) << "the level's music should be quieter";

  destroy_all<obj_indiancheese>();
  s.stage.run(60);
  EXPECT_FALSE(totem.active || exists<obj_totemthunder>());
  EXPECT_EQ(global.totemmult, 0);
  s.player.x = totem.x - 200;
  s.stage.play("right+attack*50");
  for (int i = 0; i < 4 && !totem.active; ++i) s.stage.play("left+attack*36 right+attack*36");
  EXPECT_TRUE(totem.active);
}

TEST(Howler, ThrowsInFrameSeventyOneAndDiesOfItsParriedKnife) {
  Meeting s;
  auto& howler = s.at<obj_indiancheese>(270);
  s.until([&] { return howler.state == states::rage; });
  EXPECT_EQ(s.until([] { return exists<obj_arcprojectile>(); }), 71);
  auto& knife = s.stage.find<obj_arcprojectile>();
  s.parry(knife);
  s.until([&] { return knife.vsp > 0 && knife.y > howler.y - 30; }, 60);
  howler.x = knife.x;
  s.until([] { return !exists<obj_indiancheese>(); }, 10);
}

TEST(Howler, ThrowsAtEnemiesWhenAGhostPossessesIt) {
  Meeting s;
  auto& howler = s.at<obj_indiancheese>(0);
  howler.playerid = s.player;
  howler.state = states::ghostpossess;
  s.stage.tap(Key::slap);
  s.until([] { return exists<obj_arcprojectile>(); }, 30);
  EXPECT_EQ(s.stage.find<obj_arcprojectile>().team, 1);
}

TEST(Piranha, ASignReleasesTwoWhichPayNothing) {
  Meeting s(room_named("foes_hazards"));
  destroy_all<obj_piraneapple>();
  const int points = global.collect;
  s.player.x = s.stage.find<obj_piraneapple_sign>().x;
  s.player.y = 434;
  s.stage.run(20);
  EXPECT_EQ(count<obj_piraneapple>(), 2);
  destroy(s.stage.find<obj_piraneapple>());
  EXPECT_EQ(global.collect, points);
  s.until([&] { return s.player.state == states::hurt; }, 120);
}

TEST(Piranha, PrefersAHamAndDiesOfAParry) {
  Meeting s;
  auto& fish = s.at<obj_piraneapple>(300);
  auto& ham = s.at<obj_ham>(500);
  s.stage.run(30);
  EXPECT_GT(fish.x, s.player.x + 400);
  remove(ham);
  s.until([&] { return fish.x - s.player.x < 150; });
  s.stage.tap(Key::taunt);
  s.until([&] { return !fish.alive(); }, 10);
  EXPECT_FALSE(s.player.hurted);
}

TEST(Piranha, TheFlyingPiranhaBitesAndFliesOn) {
  Meeting s;
  s.at<obj_pineappleprojectilespawn>(200);
  s.until([&] { return s.player.state == states::hurt; });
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
  const int blocks = count<obj_destructibles>();
  s.stage.play("jump*20 down*30 none");
  s.until([&] { return boulder.x > 27 * 32; });
  EXPECT_GT(boulder.b_movespeed, 6);
  EXPECT_LE(count<obj_destructibles>(), blocks - 4);
  s.until([] { return !exists<obj_noisedynamite>(); });
  s.until([&] { return boulder.facing() < 0; });
}

TEST(Boulder, WakesWhenTheViewShakesByTenPixelsButNotByNine) {
  Meeting s;
  auto& boulder = s.at<obj_boulder>(200);
  for (int pixels : {9, 10}) {
    shake(pixels, 30);
    s.stage.run(2);
    EXPECT_EQ(boulder.active, pixels == 10);
  }
}

TEST(Boulder, RollsAwayFromAPlayerWhoStompsIt) {
  Meeting s;
  auto& boulder = s.at<obj_boulder>(10);
  s.player.y -= 90;
  s.until([&] { return boulder.state == states::stun; });
  s.until([&] { return boulder.state == states::walk; }, 40);
  EXPECT_EQ(boulder.facing(), 1);
}

TEST(Cannon, FiresEveryHundredFramesWhenItsRoomSetsNoPause) {
  Meeting s;
  auto& cannon = s.at<obj_autocanon>(100);
  cannon.cooldownmax = 0;
  EXPECT_NE(cannon.complaint(), "");
  s.stage.run(1);
  s.until([] { return !exists<obj_canongoblinbomb>(); });
  s.until([] { return exists<obj_canongoblinbomb>(); });
  destroy_all<obj_canongoblinbomb>();
  EXPECT_EQ(s.until([] { return exists<obj_canongoblinbomb>(); }), 100);
}

TEST(Cannon, NothingPilesUpInTenMinutes) {
  Meeting s;
  s.be_safe();
  s.at<obj_autocanon>(-100);
  s.at<obj_autocanon>(100, 600).cooldownrandom = true;  // this one fires over the wall and out of the room
  int most[10] = {};
  for (int frame = 0; frame < 36000; ++frame, s.stage.run(1))
    most[frame / 3600] = std::max(most[frame / 3600], count<Instance>());
  EXPECT_LE(most[9], most[0] + 10);
}

TEST(Captain, FollowsThePlayerIntoTheNextRoomAndIsSentAwayThere) {
  Meeting s(room_named("foes_captain_a"));
  s.stage.play("right>640 none");
  s.until([&] { return s.player.state == states::hurt; });
  s.player.x = 54 * 32;
  s.stage.play("none*60 right@foes_captain_b right>300 none");
  s.until([] { return exists<obj_frontcanonbomb>(); });
  EXPECT_EQ(count<obj_frontcanongoblin>(), 1);

  s.player.x = 44 * 32;  // a mark is aiming there while the captain is sent away
  s.stage.run(10).player().x = 34 * 32;
  s.stage.run(100);
  auto lit_marks = [] {
    int lit = 0;
    for (auto& mark : all<obj_frontcanoncrosshair>()) lit += mark.visible;
    return lit;
  };
  EXPECT_GT(lit_marks(), 0) << "marks should go on while the captain sinks";
  s.until([] { return !exists<obj_frontcanongoblin>(); }, 180);
  EXPECT_EQ(lit_marks(), 0);
}

TEST(Captain, ShellsTheEscapeAndLeavesWhenTimeIsUp) {
  Meeting s;
  s.player.targetDoor = "B";
  go_to_room(room_named("tower_escape9"));
  s.stage.play("none*80 left+attack<3500");
  s.until([] { return exists<obj_frontcanonbomb>(); });
  go_to_room(room_named("timesuproom"));
  s.stage.run(2);
  EXPECT_FALSE(exists<obj_frontcanongoblin>());
}

TEST(Captain, OpensAWallOfRatsInTimeWhenItsMarkSeesTheRunnerFromAfar) {
  const TerrainText beach{std::string(250, '.'), "P" + std::string(249, '.'), std::string(250, '#')};
  const int rats_at = 7000;
  struct Case { std::string_view name; double reach; bool in_time; };
  for (const auto& [name, reach, in_time] : {Case{"seen from afar", 2650, true}, Case{"seen late", 1500, false}}) {
    SCOPED_TRACE(name);
    Stage s(beach);
    make<obj_frontcanongoblin>(0, 0);
    make<obj_ratblock>(rats_at, 0).room_start();
    make<obj_frontcanoncrosshair>(rats_at + 32, 32).threshold_x = reach;
    bool stopped = false;
    s.play("right+attack*500", [&](const obj_player1& chef) { stopped |= chef.in(states::bump, states::hurt); });
    EXPECT_EQ(stopped, !in_time);
    EXPECT_FALSE(exists<obj_ratblock>());
  }
}

struct CaptainInALevel : Sitting {
  void bring_him_in() {
    begin_in("foes_captain_a", "entrance");
    player().invtime = 100000;
    play("right>640 none");
    wait_until([] { return the<obj_frontcanongoblin>().state == obj_frontcanongoblin::firing; });
  }
};

TEST_F(CaptainInALevel, StaysThroughAPauseASecretAndALap) {
  bring_him_in();
  play("start none*20 start");
  wait_until([] { return exists<obj_frontcanonbomb>(); });

  auto& secret = make<obj_secretportal>(player().x, player().y);
  secret.targetRoom = room_named("entrance_secret3");
  play("none@entrance_secret3 none*120");
  EXPECT_EQ(count<obj_frontcanongoblin>(), 1);

  global.panic = true;
  global.fill = 4000;
  make<obj_lapportal>(player().x, player().y).targetRoom = room_named("foes_captain_a");
  play("none@foes_captain_a none*120");
  EXPECT_EQ(count<obj_frontcanongoblin>(), 1);
}

TEST_F(CaptainInALevel, LeavesWithARestartAndWhenTimeIsUp) {
  bring_him_in();
  play("start none*2 down none down jump none*200");
  EXPECT_FALSE(exists<obj_frontcanongoblin>() || exists<obj_frontcanonbomb>());
  bring_him_in();
  lose_the_escape();
  play("none*60");
  EXPECT_EQ(current_room(), "timesuproom");
  EXPECT_FALSE(exists<obj_frontcanongoblin>());
}

TEST(Dragon, BreathesTwoFlamesShakesDownFiveBallsAndLeavesItsKey) {
  Meeting s(room_named("foes_dragon"));
  auto& dragon = s.stage.find<obj_cheesedragon>();
  s.until([] { return exists<obj_cheesedragonflames>(); });
  EXPECT_EQ(s.until([] { return count<obj_cheesedragonflames>() == 2; }), 30);
  s.until([&] { return s.player.state == states::fireass; });
  dragon.stomps_next = true;
  s.until([] { return count<obj_bowlingball>() == 5; });
  s.until([&] { return s.player.state == states::stunned; });

  s.stage.play("none*90 right>150 right+slap*10 right>520 none*5 slap*2 none");
  s.until([] { return exists<obj_giantkey>(); }, 120);
  restart_room();
  s.stage.run(3);
  EXPECT_TRUE(exists<obj_giantkey>() && !exists<obj_cheesedragon>());
}

TEST(Boxes, AreWonByTwentyHitsOnThePrankstersBox) {
  Meeting s(room_named("foes_boxes"));
  s.until([] { return global.miniboss; });
  int decoys_hit = 0;
  bool spawner = false, ice = false, bomb = false;
  s.until([&] {
    spawner |= exists<obj_baddiespawner>();
    bomb |= exists<obj_pizzagoblinbomb>();
    ice |= exists<obj_iceblockminiboss>() && s.stage.find<obj_iceblockminiboss>().visible;
    for (auto& box : all<obj_presentbox>()) {
      if (box.is_shut() || box.frame < 1 || (global.boxhp == 2 && !bomb)) continue;
      if (box.character != 0 && decoys_hit++ > 0) continue;
      s.player.x = box.x;
      s.player.y = box.y;
      s.player.state = states::handstandjump;
      s.player.show(s.player.spr_suplexdash);
      break;
    }
    return !exists<obj_presentbox>();
  }, 6000);
  EXPECT_TRUE(spawner);
  EXPECT_TRUE(ice);
  EXPECT_TRUE(bomb);
  EXPECT_GT(decoys_hit, 0);
  EXPECT_FALSE(global.miniboss);
  EXPECT_FALSE(exists<obj_baddiespawner>());
  EXPECT_FALSE(exists<obj_doorblocked>());
  restart_room();
  s.stage.run(3);
  EXPECT_FALSE(exists<obj_presentbox>() || exists<obj_santasleight2>());
}

// The player waits in the middle, jumps over the ice, and dashes at the prankster when his box opens.
TEST(Boxes, CanBeWonWithKeys) {
  Meeting s(room_named("foes_boxes"));
  s.until([] { return global.miniboss; });
  const auto& ice = s.stage.find<obj_iceblockminiboss>();
  s.until([&] {
    s.stage.release();
    const obj_presentbox* open = nullptr;
    for (auto& box : all<obj_presentbox>())
      if (box.character == 0 && !box.is_shut()) open = &box;
    const double gap = (open ? double{open->x} : room_width() / 2) - s.player.x;
    const bool slips = ice.visible && s.player.touching<obj_iceblockminiboss>(s.player.x + 30 * sign(gap), ice.y);
    if (std::abs(gap) > (open ? 90 : 20) || (open && s.player.xscale != sign(gap)))
      s.stage.hold(gap < 0 ? Key::left : Key::right);
    if (slips || !s.player.grounded) s.stage.hold(Key::jump);
    if (open && std::abs(gap) < 130 && s.player.in(states::normal, states::jump)) s.stage.tap(Key::slap);
    return !global.miniboss;
  }, 6100);
  EXPECT_EQ(global.boxhp, 0);
}

TEST(Boxes, ThePranksterHidesOnlyInBoxesThatTheRoomHas) {
  Meeting s;
  auto& box = s.at<obj_presentbox>(200);
  for (int round = 0; round < 4; ++round) {
    s.until([&] { return !box.is_shut(); });
    s.until([&] { return box.is_shut(); });
  }
}

TEST(Boxes, AreLostAfterSixThousandFrames) {
  Meeting s(room_named("foes_boxes"));
  s.until([] { return global.miniboss; });
  EXPECT_NEAR(s.until([&] { return s.player.state == states::ejected; }, 6100), 6000, 5);
  EXPECT_EQ(count<obj_presentbox>(), 5);
}

}  // namespace
