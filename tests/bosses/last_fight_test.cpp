// Moments of the last fight on the tower's roof. Each round leads to the next, and at the end waits the last key.
// The number in `wait_for` is the most frames that something may take.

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

constexpr double middle_of_roof = 480;  // x

struct RunUp {
  double from;  // x
  int way;      // 1 is to the right
  int state;
  double speed;  // pixels a frame
};
void put_into_run(obj_player& player, const RunUp& run) {
  player.x = run.from;
  player.xscale = run.way;
  player.state = run.state;
  player.movespeed = run.speed;
}

// Goes on with the guard who comes after this one.
template <class Guard>
void skip_to_guard_after() {
  auto& guard = make<Guard>(middle_of_roof, 400);
  go_on_with_rush(guard);
  remove(guard);
}

// The scene is the same after a restart.
TEST_F(LastFight, TheChefShootsUpThroughTheRoofAndLooksAtTheClock) {
  double highest = 400;  // y
  for (const bool again : {false, true}) {
    wait_for(1500, [&] {
      highest = std::min<double>(highest, stage.player().y);
      EXPECT_EQ(stage.player().xscale, 1);
      return first<obj_zerodizazboss>()->state == states::walk;
    });
    constexpr double well_above_floor = 300;
    EXPECT_LT(highest, well_above_floor);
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

// Shoots from close by until the keeper loses a hit.
void shoot_a_hit_off(Stage& stage, const obj_zerodizazboss_p2& keeper) {
  constexpr int most_shots = 400;  // more than enough: bullets that meet the keeper in the air do nothing
  for (int shots = 0; keeper.elitehit == full_bar && shots < most_shots; ++shots) {
    make<obj_pistolbullet>(keeper.x - 30, keeper.y).scale_x = 1;
    stage.run(2);
  }
}

TEST_F(LastFight, TheKeeperUsesEverythingInHisCoatAndBulletsCostHimAHit) {
  auto& keeper = begin_with_keeper();
  wait_for(600, [] { return exists<obj_pistolpickup>(); });
  remove(stage.find<obj_pistolpickup>());
  global.pistol = true;
  std::set<const Kind*> in_his_coat = {&obj_zadivadazportrait::kind,  &obj_zadivadazbullet::kind,
                                       &obj_zadivadazminigun::kind,   &obj_vigilantedynamite::kind,
                                       &obj_zadivadazbrickball::kind, &obj_medievalprojectile::kind,
                                       &obj_zadivadazswordstone::kind};
  constexpr int longest_round = 20'000;  // frames
  for (int frames = 0; frames < longest_round && !in_his_coat.empty(); ++frames) {
    stage.player().invtime = 100;  // nothing hurts the player
    std::erase_if(in_his_coat, [](const Kind* kind) { return count(*kind) > 0; });
    stage.run(1);
  }
  for (const Kind* unused : in_his_coat) ADD_FAILURE() << "the keeper never uses " << unused->name;

  stage.player().x = middle_of_roof;
  shoot_a_hit_off(stage, keeper);
  EXPECT_EQ(keeper.elitehit, full_bar - 1);
  EXPECT_EQ(keeper.bullethit, 0) << "the damage of the next hit is counted anew";
}

// The keeper throws blindly: one step aside does not save the player from all five.
TEST_F(LastFight, TheKeepersDynamiteLandsInDifferentPlaces) {
  auto& keeper = begin_with_keeper();
  constexpr double near_right_wall = 760;
  keeper.x = near_right_wall;
  keeper.scale_x = 1;
  keeper.state = states::shotgun;
  keeper.show(spr_zadivadaz_grabdynamite);
  wait_for(200, [] { return count<obj_vigilantedynamite>() == 5; });
  std::set<double> where;  // x of each blast
  wait_for(200, [&] {
    for (const auto& blast : all<obj_canonexplosion>()) where.insert(blast.x);
    return !exists<obj_vigilantedynamite>();
  });
  EXPECT_GE(where.size(), 4u);
  constexpr double one_step_aside = 60;  // pixels
  EXPECT_GT(*where.rbegin() - *where.begin(), one_step_aside);
  EXPECT_LT(*where.rbegin(), keeper.x) << "the dynamite flies away from his wall";
}

TEST_F(LastFight, TheGunslingersShotsVanishWhileHeIsBeaten) {
  send_clock_off();
  skip_to_guard_after<obj_dizirozad>();
  auto& gunslinger = stage.find<obj_vigilanteboss>();
  wait_for(900, [&] { return gunslinger.state == states::walk; });
  constexpr Point in_the_air{700, 300};
  make<obj_vigilantecow>(in_the_air.x, in_the_air.y);
  make<obj_vigilanteshot>(in_the_air.x, in_the_air.y);
  gunslinger.grabbedby = 1;  // the first player
  gunslinger.state = states::grabbed;
  stage.run(1);
  EXPECT_EQ(stage.player().state, states::supergrab);
  EXPECT_FALSE(exists<obj_vigilantecow>() || exists<obj_vigilanteshot>());
}

// The chef needs the rider as a missile: no run kills him or knocks him away, but a grab still takes him.
TEST_F(LastFight, TheRiderCanOnlyBeGrabbed) {
  send_clock_off();
  auto& player = stage.player();
  auto& rider = make<obj_vavevargrabbable>(middle_of_roof, player.y);
  rider.vsp = 0;
  for (const int run : {states::mach2, states::mach3}) {
    wait_for(100, [&] { return rider.state == states::walk; });
    put_into_run(player, {.from = 300, .way = 1, .state = run, .speed = 12});
    stage.play("right+attack>600");  // through the rider
    EXPECT_EQ(rider.state, states::walk) << "after a run in the state " << run;
  }
  player.x = middle_of_roof - 100;
  player.state = states::normal;
  stage.play("none*3 right+slap right?grab");
  EXPECT_FALSE(player.heavy) << "the rider should be light to carry";
}

TEST_F(LastFight, TheRiderIsDressedLikeTheChef) {
  stage.player().paletteselect = 5;
  global.palettetexture = spr_pattern_hellflame;
  const draw::Effect worn = clothes_of(make<obj_vavevargrabbable>(middle_of_roof, 300));
  global.palettetexture = {};
  EXPECT_EQ(worn.palette, spr_vavevar_palette);
  EXPECT_EQ(worn.column, 5);
  EXPECT_EQ(worn.pattern, spr_pattern_hellflame);
}

// A rider who is swung or driven into a guard opens him. The blows must then go to the guard, not to the rider, or the
// guard would wait for them for ever.
TEST_F(LastFight, ARiderInTheChefsHandsOpensAGuard) {
  send_clock_off();
  skip_to_guard_after<obj_vigilanteboss>();
  for (const bool whirls : {true, false}) {
    wait_for(900, [] { return first<obj_noiseboss>()->open() && first<obj_noiseboss>()->flickertime <= 0; });
    auto& guard = stage.find<obj_noiseboss>();
    hold_rider(whirls);
    guard.x = middle_of_roof;
    guard.hsp = 0;
    guard.cooldown = 500;  // frames in which the guard does not attack
    const Point away = whirls ? Point{150, 0} : Point{0, 150};  // the chef runs at the guard, or comes down on him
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
  const int away = keeper.x < middle_of_roof ? 1 : -1;  // from the keeper, into the farther wall
  put_into_run(player, {.from = middle_of_roof + 320 * away, .way = away, .state = states::mach2, .speed = 11});
  stage.play(away > 0 ? "right+attack?bump" : "left+attack?bump");
  stage.run(2);
  EXPECT_FALSE(keeper.grounded);
  EXPECT_FALSE(keeper.open());
  wait_for(60, [&] { return keeper.grounded; });
  stage.run(2);
  EXPECT_EQ(keeper.sprite, spr_zadivadaz_intro4);
  EXPECT_FALSE(keeper.open());
}

TEST_F(LastFight, TheFightLeavesABeatenChefAlone) {
  auto& clock = wait_for_clock();
  stage.find<obj_bosscontroller>().player_hp = 0;
  stage.run(2);

  // The clock loses its last hit while the chef falls.
  clock.elitehit = 0;
  stage.run(2);
  EXPECT_EQ(clock.state, states::walk) << "the clock has burst";
  remove(clock);

  // The keeper's boot shakes the whole roof, and throws a chef who still fights off his feet.
  begin_last_round();
  wait_for(100, [&] { return stage.player().grounded; });
  auto& keeper = stage.find<obj_zerodizazboss_p3>();
  wait_for(100, [&] { return keeper.state == states::walk; });
  keeper.state = states::stomp;
  keeper.show(spr_zadivadaz_stomp);
  constexpr int until_boot_has_landed = 80;  // frames
  for (int frames = 0; frames < until_boot_has_landed; ++frames) {
    stage.run(1);
    ASSERT_TRUE(stage.player().grounded) << "after " << frames << " frames";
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
  // The keeper pulls up all four guards. Three run from the chef's scream. The chef holds the painter, who loses the
  // first of his five hits by that grab.
  void scream_at_guards() {
    wait_for(1500, [] { return count<obj_zerodizazp3_prop>() == 4; });
    wait_for(600, [] { return count<obj_zerodizazp3_prop>() == 1; });
    wait_for(400, [] { return exists<obj_dizirozad>(); });
    stage.run(1);
    constexpr int blows = 20;  // of this grab; the first one may have been struck by now
    EXPECT_GE(stage.player().punchcount, blows - 1);
    // The bar has room for two hits. So five hits are shown as one, which fills half of it, and then two and two.
    const auto& fight = stage.find<obj_bosscontroller>();
    EXPECT_EQ(fight.boss_hp, full_bar / 2) << "five hits are left";
    wait_for(900, [] { return first<obj_dizirozad>()->elitehit == 4; });
    stage.run(3);
    EXPECT_EQ(fight.boss_hp, full_bar) << "four hits are left";
  }
  // The gunslinger opens up only when the rider is thrown at him.
  void throw_rider_at_gunslinger() {
    wait_for(900, [] { return first<obj_vigilanteboss>() && first<obj_vigilanteboss>()->state == states::walk; });
    wait_for(900, [] { return first<obj_vavevargrabbable>() && first<obj_vavevargrabbable>()->state == states::walk; });
    throw_at(stage.find<obj_vigilanteboss>(), stage.find<obj_vavevargrabbable>());
    wait_for(10, [] { return first<obj_vigilanteboss>()->state == states::stun; });
  }
  static bool burst_begins_at(double height) {
    for (const auto& burst : all<obj_explosioneffect>())
      if (burst.frame < 1 && burst.y == height) return true;
    return false;
  }
  // The scene shows fifteen poses, then the same in reverse. Each blow changes the pose.
  void watch_finale() {
    std::vector<Sprite> poses;
    wait_for(600, [&] {
      if (current_room() == "boss_zerodizazfinale") return true;
      const auto& scene = stage.find<obj_zadivadaz_finalecutscene>();
      if (!poses.empty() && poses.back() == scene.sprite) return false;
      const bool is_first = poses.empty();  // no blow has led to it
      EXPECT_TRUE(is_first || burst_begins_at(scene.y)) << "no burst at pose " << poses.size();
      poses.push_back(scene.sprite);
      return false;
    });
    constexpr int different = 15, last = different - 1;
    ASSERT_GT(poses.size(), 2u * different);
    EXPECT_EQ(std::set(poses.begin(), poses.begin() + different).size(), std::size_t{different});
    for (int i = 1; i <= last; ++i) EXPECT_EQ(poses[last + i], poses[last - i]) << i << " poses from the turn";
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
