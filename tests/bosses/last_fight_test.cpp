// Moments of the last fight on the tower's roof. Each round leads to the next, and at the end waits the last key.

#include <set>

#include "bosses/copy/fakepep.h"
#include "bosses/fight/controller.h"
#include "bosses/final/backdrop.h"
#include "bosses/final/castle.h"
#include "bosses/final/clock.h"
#include "bosses/final/finale.h"
#include "bosses/final/keeper.h"
#include "bosses/final/pockets.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "bosses/final/thunderdark.h"
#include "bosses/final/uprising.h"
#include "bosses/floor/deliveries.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "tests/bosses/last_fight.h"

namespace {

// The scene is the same after a restart.
TEST_F(LastFight, TheChefShootsUpThroughTheRoofAndLooksAtTheClock) {
  double highest = 400;
  for (const bool again : {false, true}) {
    wait_for(1500, [&] {
      highest = std::min<double>(highest, stage.player().y);
      EXPECT_EQ(stage.player().xscale, 1);
      return first<obj_zerodizazboss>()->state == states::walk;
    });
    EXPECT_LT(highest, 300);
    EXPECT_TRUE(stage.player().grounded);
    if (!again) restart_room();
    stage.run(1);
  }
}

TEST_F(LastFight, TheClockFallsWhenHitByItsOwnCreatureAndABlowCostsItOneHit) {
  auto& clock = wait_for_clock();
  wait_for(900, [&] { return clock.on_y && count<obj_baddie>() > 1; });
  throw_at(clock, *nth<obj_baddie>(1));  // its creature: the first enemy is the clock itself
  wait_for(30, [&] { return clock.state == states::stun; });
  wait_for(200, [&] { return clock.grounded; });
  stage.player().x = clock.x - reach_of_grab;
  stage.play("right+slap right?supergrab");
  wait_for(200, [&] { return clock.elitehit == full_bar - 1; });
  const double at_wall = clock.x;
  stage.run(20);
  EXPECT_LT(clock.x, at_wall - 50) << "the clock bounces off the wall";
  wait_for(600, [&] { return clock.state == states::walk && clock.on_y; });
}

// The keeper fights until he has used everything in his coat; 22 bullets cost him one hit.
TEST_F(LastFight, TheKeeperUsesEverythingInHisCoat) {
  auto& keeper = begin_with_keeper();
  wait_for(600, [] { return exists<obj_pistolpickup>(); });
  remove(stage.find<obj_pistolpickup>());
  global.pistol = true;
  std::set<const Kind*> in_his_coat = {&obj_zadivadazportrait::kind,  &obj_zadivadazbullet::kind,
                                       &obj_zadivadazminigun::kind,   &obj_vigilantedynamite::kind,
                                       &obj_zadivadazbrickball::kind, &obj_medievalprojectile::kind,
                                       &obj_zadivadazswordstone::kind};
  for (int frames = 0; frames < 20'000 && !in_his_coat.empty(); ++frames) {
    stage.player().invtime = 100;
    std::erase_if(in_his_coat, [](const Kind* kind) { return count(*kind) > 0; });
    stage.run(1);
  }
  for (const Kind* unused : in_his_coat) ADD_FAILURE() << "the keeper never uses " << unused->name;

  stage.player().x = 480;
  for (int shots = 0; keeper.elitehit == full_bar && shots < 400; ++shots) {
    auto& bullet = make<obj_pistolbullet>(keeper.x - 30, keeper.y);
    bullet.scale_x = 1;
    stage.run(2);
  }
  EXPECT_EQ(keeper.elitehit, full_bar - 1);
  EXPECT_EQ(keeper.bullethit, 0);
}

// The keeper throws blindly: one step aside does not save the player from all five.
TEST_F(LastFight, TheKeepersDynamiteLandsInDifferentPlaces) {
  auto& keeper = begin_with_keeper();
  keeper.x = 760;
  keeper.scale_x = 1;
  keeper.state = states::shotgun;
  keeper.show(spr_zadivadaz_grabdynamite);
  wait_for(200, [] { return count<obj_vigilantedynamite>() == 5; });
  std::set<double> where;
  wait_for(200, [&] {
    for (const auto& blast : all<obj_canonexplosion>()) where.insert(blast.x);
    return !exists<obj_vigilantedynamite>();
  });
  EXPECT_GE(where.size(), 4u);
  EXPECT_GT(*where.rbegin() - *where.begin(), 60);
  EXPECT_LT(*where.rbegin(), keeper.x) << "the dynamite flies away from his wall";
}

TEST_F(LastFight, TheGunslingersShotsVanishWhileHeIsBeaten) {
  send_clock_off();
  auto& painter = make<obj_dizirozad>(480, 400);
  go_on_with_rush(painter);
  remove(painter);
  auto& gunslinger = stage.find<obj_vigilanteboss>();
  wait_for(900, [&] { return gunslinger.state == states::walk; });
  make<obj_vigilantecow>(700, 300);
  make<obj_vigilanteshot>(700, 300);
  gunslinger.grabbedby = 1;
  gunslinger.state = states::grabbed;
  stage.run(1);
  EXPECT_EQ(stage.player().state, states::supergrab);
  EXPECT_FALSE(exists<obj_vigilantecow>() || exists<obj_vigilanteshot>());
}

// The chef needs the rider as a missile: no run kills him or knocks him away, but a grab still takes him.
TEST_F(LastFight, TheRiderCanOnlyBeGrabbed) {
  send_clock_off();
  auto& player = stage.player();
  auto& rider = make<obj_vavevargrabbable>(480, player.y);
  rider.vsp = 0;
  for (const int run : {states::mach2, states::mach3}) {
    wait_for(100, [&] { return rider.state == states::walk; });
    player.x = 300;
    player.xscale = 1;
    player.state = run;
    player.movespeed = 12;
    stage.play("right+attack>600");
    EXPECT_EQ(rider.state, states::walk);
  }
  player.x = 380;
  player.state = states::normal;
  stage.play("none*3 right+slap right?grab");
  EXPECT_FALSE(player.heavy);
}

TEST_F(LastFight, TheRiderIsDressedLikeTheChef) {
  stage.player().paletteselect = 5;
  global.palettetexture = spr_pattern_hellflame;
  const draw::Effect worn = clothes_of(make<obj_vavevargrabbable>(480, 300));
  global.palettetexture = {};
  EXPECT_EQ(worn.palette, spr_vavevar_palette);
  EXPECT_EQ(worn.column, 5);
  EXPECT_EQ(worn.pattern, spr_pattern_hellflame);
}

// A rider who is swung or driven into a guard opens him. The blows must then go to the guard, not to the rider, or the
// guard would wait for them for ever.
TEST_F(LastFight, ARiderInTheChefsHandsOpensAGuard) {
  send_clock_off();
  auto& gunslinger = make<obj_vigilanteboss>(480, 400);
  go_on_with_rush(gunslinger);
  remove(gunslinger);
  for (const bool whirls : {true, false}) {
    wait_for(900, [] { return first<obj_noiseboss>()->open() && first<obj_noiseboss>()->flickertime <= 0; });
    auto& guard = stage.find<obj_noiseboss>();
    hold_rider(whirls);
    guard.x = 480;
    guard.hsp = 0;
    guard.cooldown = 500;
    const Point away = whirls ? Point{150, 0} : Point{0, 150};  // he runs at the guard, or comes down on him
    stage.player().x = guard.x - away.x;
    stage.player().y = guard.y - away.y;
    const int hits = guard.elitehit;
    wait_for(300, [&] { return guard.elitehit < hits && guard.state == states::walk; });
  }
}

// A run into a wall shakes the keeper off his feet: he keeps laughing, but cannot be grabbed any more.
TEST_F(LastFight, ATremorEndsTheKeepersOpenMoment) {
  send_clock_off();
  global.boss_invincible = true;
  begin_last_round();
  auto& keeper = stage.find<obj_zerodizazboss_p3>();
  wait_for(1500, [&] { return keeper.open(); });
  stage.run(10);
  ASSERT_TRUE(keeper.open());
  auto& player = stage.player();
  const bool runs_right = keeper.x < 480;  // away from the keeper
  player.x = runs_right ? 800 : 160;
  player.xscale = runs_right ? 1 : -1;
  player.state = states::mach2;
  player.movespeed = 11;
  stage.play(runs_right ? "right+attack?bump" : "left+attack?bump");
  stage.run(2);
  EXPECT_FALSE(keeper.grounded);
  EXPECT_FALSE(keeper.open());
  wait_for(60, [&] { return keeper.grounded; });
  stage.run(2);
  EXPECT_EQ(keeper.sprite, spr_zadivadaz_intro4);
  EXPECT_FALSE(keeper.open());
}

// The keeper's boot shakes the whole roof, and the clock may lose its last hit while the player falls.
TEST_F(LastFight, TheFightLeavesABeatenChefAlone) {
  auto& clock = wait_for_clock();
  stage.find<obj_bosscontroller>().player_hp = 0;
  stage.run(2);
  clock.elitehit = 0;
  stage.run(2);
  EXPECT_EQ(clock.state, states::walk) << "the clock has burst";
  remove(clock);
  begin_last_round();
  wait_for(100, [&] { return stage.player().grounded; });
  auto& keeper = stage.find<obj_zerodizazboss_p3>();
  wait_for(100, [&] { return keeper.state == states::walk; });
  keeper.state = states::stomp;
  keeper.show(spr_zadivadaz_stomp);
  for (int i = 0; i < 80; ++i) {
    stage.run(1);
    ASSERT_TRUE(stage.player().grounded);
  }
}

// ---- All rounds ---------------------------------------------------------------------------------

struct WayToTheLastKey : LastFight {
  void beat_clock_and_keeper() {
    wait_for_clock().elitehit = 0;
    wait_for(1200, [] {
      const auto* keeper = first<obj_zerodizazboss_p2>();
      return keeper && keeper->state == states::walk;
    });
    EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, full_bar);
    stage.find<obj_zerodizazboss_p2>().elitehit = 0;
  }
  // The keeper pulls up all four guards. Three run from the chef's scream. The chef holds the painter: that is the
  // first hit.
  void scream_at_guards() {
    wait_for(1500, [] { return count<obj_zerodizazp3_prop>() == 4; });
    wait_for(600, [] { return count<obj_zerodizazp3_prop>() == 1; });
    wait_for(400, [] { return exists<obj_dizirozad>(); });
    stage.run(1);
    EXPECT_GE(stage.player().punchcount, 19);
    // The bar has room for two hits, of four pips each. Of the painter's five hits it shows the fifth alone. Then two
    // and two are left.
    constexpr int pips_of_hit = 4;
    EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, pips_of_hit);
    wait_for(900, [] { return first<obj_dizirozad>()->elitehit == 4; });
    stage.run(3);
    EXPECT_EQ(first<obj_bosscontroller>()->boss_hp, 2 * pips_of_hit);
  }
  // The gunslinger opens up only when the rider is thrown at him.
  void throw_rider_at_gunslinger() {
    wait_for(900, [] { return first<obj_vigilanteboss>() && first<obj_vigilanteboss>()->state == states::walk; });
    wait_for(900, [] { return first<obj_vavevargrabbable>() && first<obj_vavevargrabbable>()->state == states::walk; });
    throw_at(stage.find<obj_vigilanteboss>(), stage.find<obj_vavevargrabbable>());
    wait_for(10, [] { return first<obj_vigilanteboss>()->state == states::stun; });
  }
  // The scene shows fifteen poses, then the same in reverse. Each blow changes the pose.
  void watch_finale() {
    std::vector<Sprite> poses;
    wait_for(600, [&] {
      if (current_room() == "boss_zerodizazfinale") return true;
      const auto& scene = stage.find<obj_zadivadaz_finalecutscene>();
      if (!poses.empty() && poses.back() == scene.sprite) return false;
      bool bursts = poses.empty();
      for (const auto& burst : all<obj_explosioneffect>()) bursts |= burst.frame < 1 && burst.y == scene.y;
      EXPECT_TRUE(bursts) << poses.size();
      poses.push_back(scene.sprite);
      return false;
    });
    ASSERT_GT(poses.size(), 30u);
    EXPECT_EQ(std::set(poses.begin(), poses.begin() + 15).size(), 15u);
    for (int i = 1; i < 15; ++i) EXPECT_EQ(poses[14 + i], poses[14 - i]) << i;
  }
};

TEST_F(WayToTheLastKey, EndsInTheRuins) {
  beat_clock_and_keeper();
  scream_at_guards();
  beat<obj_dizirozad>();
  throw_rider_at_gunslinger();
  beat<obj_vigilanteboss>();
  beat<obj_noiseboss>();
  beat<obj_fakepepboss>();
  beat<obj_zerodizazboss_p3>();
  wait_for(900, [] { return exists<obj_zadivadaz_finalecutscene>(); });
  watch_finale();

  int in_the_sky = 0;  // frames
  wait_for(1200, [&] {
    ++in_the_sky;
    return current_room() == "boss_zerodizazhub";
  });
  constexpr int length_of_scene = 250 + 100 + 200 + 200 + 120;  // frames: the blows, and the four pictures of the fall
  EXPECT_NEAR(in_the_sky, length_of_scene, 2);
  EXPECT_TRUE(savesystem().ini_str.flag("w5radav", "bosskey"));
  wait_for(900, [&] { return stage.player().state == states::normal; });
  stage.play("right>820 none*5 up@tower_zerodizazhall");
}

}  // namespace
