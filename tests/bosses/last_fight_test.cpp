// The road over the tower's roof: one round hands over to the next, and the last key is his.

#include "bosses/final/clock.h"
#include "bosses/final/finale.h"
#include "bosses/final/keeper.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "bosses/final/uprising.h"
#include "bosses/floor/controller.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/fakepep.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/savesystem.h"
#include "global.h"
#include "tests/stage.h"

namespace {

struct LastFight : testing::Test {
  Stage stage{room_named("boss_zerodizaz")};
  template <class T>
  void wait_for(int frames, T there) {
    for (int i = 0; i < frames && !there(); ++i) stage.run(1);
    ASSERT_TRUE(there());
  }
  // One who has one hit left and is dazed is grabbed, pummelled and gone.
  template <class Guard>
  void beat() {
    wait_for(900, [] { return first<Guard>() && first<Guard>()->state == states::walk; });
    auto& guard = stage.find<Guard>();
    EXPECT_EQ(count<Boss>(), 1);
    guard.elitehit = guard.prevhp = 1;
    guard.flickertime = 0;
    guard.state = states::stun;
    guard.thrown = false;
    guard.stunned = 500;
    stage.player().state = states::normal;
    stage.player().x = 300;
    guard.x = 410;
    stage.play("none*3 right+slap right?supergrab");
  }
};

TEST_F(LastFight, WhatItSpitsBringsItDownAndOneBlowCostsOneHit) {
  wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
  auto& clock = stage.find<obj_zerodizazboss>();
  wait_for(900, [&] { return clock.on_y && count<obj_baddie>() > 1; });
  obj_baddie* creature = nth<obj_baddie>(1);
  creature->state = states::stun;
  creature->thrown = true;
  creature->hsp = 10;
  creature->x = clock.x;
  creature->y = clock.y;
  wait_for(30, [&] { return clock.state == states::stun; });
  wait_for(200, [&] { return clock.grounded; });
  stage.player().x = clock.x - 110;
  stage.play("right+slap right?supergrab none?normal");
  EXPECT_EQ(clock.elitehit, 7);
  wait_for(600, [&] { return clock.state == states::walk && clock.on_y; });
}

// He fights until he has shown all that is in his coat; 22 bullets are a hit.
TEST_F(LastFight, TheKeeperPullsHisWholeCoatInsideOut) {
  auto& keeper = make<obj_zerodizazboss_p2>(480, 190);
  remove(stage.find<obj_zerodizazboss>());
  wait_for(900, [&] { return keeper.state == states::walk; });
  wait_for(600, [] { return exists<obj_pistolpickup>(); });
  remove(stage.find<obj_pistolpickup>());
  global.pistol = true;
  std::set<std::string> seen;
  for (int i = 0; i < 20'000 && seen.size() < 7; ++i) {
    stage.player().invtime = 100;
    for (const char* name : {"obj_zadivadazportrait", "obj_zadivadazbullet", "obj_zadivadazminigun", "obj_vigilantedynamite",
                             "obj_zadivadazbrickball", "obj_medievalprojectile", "obj_zadivadazswordstone"})
      if (count(*kind_named(name)) > 0) seen.insert(name);
    stage.run(1);
  }
  EXPECT_EQ(seen.size(), 7u);

  stage.player().x = 480;
  for (int shots = 0; keeper.elitehit == 8 && shots < 400; ++shots) {
    auto& bullet = make<obj_pistolbullet>(keeper.x - 30, keeper.y);
    bullet.scale_x = 1;
    stage.run(2);
  }
  EXPECT_EQ(keeper.elitehit, 7);
  EXPECT_EQ(keeper.bullethit, 0);
}

// Who stops fighting loses, in every round, and lands on the mattress. Then it is the clock again.
TEST_F(LastFight, ALostRoundEndsOnTheMattress) {
  const std::function<void()> rounds[] = {
      [] {},
      [] { begin_revolver_round(*first<obj_zerodizazboss>()); },
      [] { begin_rush(); },
      [] { begin_last_round(); }};
  for (const auto& begin : rounds) {
    SCOPED_TRACE(&begin - rounds);
    stage.player().targetDoor = "B";
    go_to_room(room_named("boss_zerodizaz"));
    stage.run(3);
    EXPECT_TRUE(exists<obj_zerodizazboss>());
    wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
    begin();
    if (count<Boss>() > 1) remove(stage.find<obj_zerodizazboss>());
    for (int i = 0; i < 30'000 && current_room() == "boss_zerodizaz"; ++i) {
      global.pistol = global.pistol || exists<obj_pistolpickup>();
      destroy_all<obj_pistolpickup>();
      stage.run(1);
    }
    wait_for(900, [&] { return current_room() == "tower_outside" && stage.player().state == states::normal; });
    EXPECT_FALSE(global.pistol);
  }
}

TEST_F(LastFight, EndsInTheRuinsWithTheLastKey) {
  wait_for(1500, [] { return first<obj_zerodizazboss>()->state == states::walk; });
  stage.find<obj_zerodizazboss>().elitehit = 0;
  wait_for(1200, [] { return first<obj_zerodizazboss_p2>() && first<obj_zerodizazboss_p2>()->state == states::walk; });
  EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, 8);
  stage.find<obj_zerodizazboss_p2>().elitehit = 0;

  // He pulls up all four. Three run from the chef's scream; the painter is in his grip: that is the first hit.
  wait_for(1500, [] { return count<obj_zerodizazp3_prop>() == 4; });
  wait_for(600, [] { return count<obj_zerodizazp3_prop>() == 1; });
  wait_for(400, [] { return exists<obj_dizirozad>(); });
  wait_for(900, [] { return first<obj_dizirozad>()->elitehit == 4; });
  stage.run(3);
  EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, 8);  // two hits are eight pips, and a blow takes one
  beat<obj_dizirozad>();

  // The gunslinger is never open. The partner is thrown at him.
  wait_for(900, [] { return first<obj_vigilanteboss>() && first<obj_vigilanteboss>()->state == states::walk; });
  wait_for(900, [] { return first<obj_vavevargrabbable>() && first<obj_vavevargrabbable>()->state == states::walk; });
  auto& partner = stage.find<obj_vavevargrabbable>();
  partner.state = states::stun;
  partner.thrown = true;
  partner.hsp = 10;
  partner.x = first<obj_vigilanteboss>()->x;
  partner.y = first<obj_vigilanteboss>()->y;
  wait_for(10, [] { return first<obj_vigilanteboss>()->state == states::stun; });
  beat<obj_vigilanteboss>();
  beat<obj_noiseboss>();
  beat<obj_fakepepboss>();
  beat<obj_zerodizazboss_p3>();
  wait_for(900, [] { return exists<obj_zadivadaz_finalecutscene>(); });
  wait_for(900, [] { return current_room() == "boss_zerodizazfinale"; });
  wait_for(1200, [] { return current_room() == "boss_zerodizazhub"; });
  EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
  wait_for(900, [&] { return stage.player().state == states::normal; });
  stage.play("right>820 none*5 up@tower_zerodizazhall");
}

}  // namespace
