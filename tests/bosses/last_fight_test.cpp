// Moments of the last fight on the tower's roof

#include <set>

#include "bosses/copy/fakepep.h"
#include "bosses/fight/controller.h"
#include "bosses/final/castle.h"
#include "bosses/final/keeper.h"
#include "bosses/final/pockets.h"
#include "bosses/final/rat.h"
#include "bosses/final/rush.h"
#include "bosses/final/television.h"
#include "bosses/floor/deliveries.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "tests/bosses/last_fight.h"

namespace {

constexpr double middle_of_roof = 480;  // x

// `speed`: pixels a frame, below 0 to the left
void put_into_run(obj_player& player, int state, double speed) {
  player.state = state;
  player.xscale = sign(speed);
  player.movespeed = std::abs(speed);
}

// ---- The clock ----------------------------------------------------------------------------------

TEST_F(LastFight, TheChefShootsUpThroughTheRoofAndLooksAtTheClock) {
  double highest = room_height();  // y
  auto watch_entrance = [&] {
    wait_for([&] {
      highest = std::min<double>(highest, stage.player().y);
      EXPECT_EQ(stage.player().xscale, 1);
      return first<obj_zerodizazboss>()->state == states::walk;
    });
    EXPECT_TRUE(stage.player().grounded);
  };
  watch_entrance();
  constexpr double well_above_floor = 300;
  EXPECT_LT(highest, well_above_floor);

  restart_room();  // the next try begins without the scene
  stage.run(1);
  watch_entrance();
}

TEST_F(LastFight, TheClockFallsWhenHitByItsOwnCreatureAndABlowCostsItOneHit) {
  auto& clock = wait_for_entrance<obj_zerodizazboss>();
  wait_for([&] { return clock.on_y && count<obj_baddie>() > 1; });
  throw_at(clock, *nth<obj_baddie>(1));  // a creature of the clock, which is itself the first enemy
  within(30, [&] { return clock.state == states::stun; });
  within(200, [&] { return clock.grounded; });
  stage.player().x = clock.x - reach_of_grab;
  stage.play("right+slap right?supergrab");
  within(200, [&] { return clock.elitehit == full_bar - 1; });
  const double at_wall = clock.x;
  stage.run(20);
  EXPECT_LT(clock.x, at_wall - 50) << "the clock should bounce off the wall";
  wait_for([&] { return clock.state == states::walk && clock.on_y; });
}

TEST_F(LastFight, TheClockLeavesRedCopiesOnlyWhileItRams) {
  const auto& clock = wait_for_entrance<obj_zerodizazboss>();
  wait_for([&] { return clock.sprite == spr_zerodizaz_attackend; });  // at its height
  stage.run(20);
  EXPECT_TRUE(global.afterimage_list.empty());
  wait_for([&] { return clock.sprite == spr_zerodizaz_attack; });
  EXPECT_FALSE(global.afterimage_list.empty());
}

// ---- The keeper and his coat --------------------------------------------------------------------

// The keeper who fights with what he has in his coat, and the chef with the revolver that comes at the beginning
struct RevolverRound : LastFight {
  obj_zerodizazboss_p2& keeper = begin_with_keeper();
  RevolverRound() {
    wait_for([] { return exists<obj_pistolpickup>(); });
    remove(stage.find<obj_pistolpickup>());
    global.pistol = true;
  }
};

TEST_F(RevolverRound, TheKeeperUsesEverythingInHisCoat) {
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
}

TEST_F(RevolverRound, BulletsCostTheKeeperAHit) {
  stage.player().x = middle_of_roof;
  constexpr int most_frames = 800;
  for (int frames = 0; keeper.elitehit == full_bar && frames < most_frames; frames += 2) {
    stage.player().invtime = 100;  // nothing hurts the player
    const bool can_be_shot = keeper.stands();  // and not in the air
    if (can_be_shot) make<obj_pistolbullet>(keeper.x - 30, keeper.y).scale_x = 1;
    stage.run(2);
  }
  EXPECT_EQ(keeper.elitehit, full_bar - 1);
  EXPECT_EQ(keeper.bullethit, 0) << "the damage of the next hit should be counted anew";
}

TEST_F(RevolverRound, AChefWhoFallsWithTheLastShotHasLost) {
  keeper.leave_hits(1);
  keeper.bullethit = 21;  // the next bullet is the last one
  make<obj_pistolbullet>(keeper.x, keeper.y);
  within(5, [&] { return keeper.state == states::phase1hurt; });
  stage.find<obj_bosscontroller>().player_hp = 0;  // lost in the same frame
  wait_for([] { return current_room() == "tower_outside"; });
}

// The keeper is much taller than the player, who lets go of him at his own height.
TEST_F(LastFight, AStunnedKeeperIsCarriedAndThrown) {
  wait_for_entrance<obj_zerodizazboss>();  // until then the clock holds the player
  auto& keeper = begin_with_keeper();
  stage.play("none?normal");
  keeper.state = states::stun;
  keeper.stunned = 500;
  keeper.hsp = 0;
  keeper.x = middle_of_roof;
  stage.player().x = middle_of_roof - reach_of_grab;
  stage.play("none*3 right+slap right?grab none*20");
  ASSERT_EQ(keeper.state, states::grabbed);
  stage.play("slap?finishingblow");
  within(200, [&] { return keeper.elitehit == full_bar - 1; });
  within(100, [&] { return keeper.state == states::walk; });
  constexpr double stands_at = 369;  // y of a keeper on the roof
  EXPECT_EQ(keeper.y, stands_at);
}

// The keeper throws blindly: one step aside does not save the player from all five.
TEST_F(LastFight, TheKeepersDynamiteLandsInDifferentPlaces) {
  auto& keeper = begin_with_keeper();
  constexpr double near_right_wall = 760;
  keeper.x = near_right_wall;
  keeper.scale_x = 1;
  keeper.state = states::shotgun;
  keeper.show(spr_zadivadaz_grabdynamite);
  within(200, [] { return count<obj_vigilantedynamite>() == 5; });
  std::set<double> where;  // x of each blast
  within(200, [&] {
    for (const auto& blast : all<obj_canonexplosion>()) where.insert(blast.x);
    return !exists<obj_vigilantedynamite>();
  });
  EXPECT_GE(where.size(), 4u);
  constexpr double one_step_aside = 60;  // pixels
  EXPECT_GT(*where.rbegin() - *where.begin(), one_step_aside);
  EXPECT_LT(*where.rbegin(), keeper.x) << "the dynamite should fly away from the keeper's wall";
}

// ---- The guards come back -----------------------------------------------------------------------

// Goes on with the guard who comes after this one.
template <class Guard>
void skip_to_guard_after() {
  auto& guard = make<Guard>(middle_of_roof, 400);
  go_on_with_rush(guard);
  remove(guard);
}

TEST_F(LastFight, TheGunslingersShotsVanishWhileHeIsBeaten) {
  send_clock_off();
  skip_to_guard_after<obj_dizirozad>();
  auto& gunslinger = wait_for_entrance<obj_vigilanteboss>();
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
    within(100, [&] { return rider.state == states::walk; });
    player.x = middle_of_roof - 180;
    put_into_run(player, run, 12);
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

// How the chef holds the rider, and comes at a guard with him
struct Grip {
  int state;
  Sprite pose;
  Point away;  // pixels from the chef to the guard
};

// Puts the rider into the chef's hands.
void hold_rider(obj_player& player, const Grip& grip) {
  auto& rider = make<obj_vavevargrabbable>(player.x, player.y);
  rider.state = states::grabbed;
  rider.grabbedby = 1;  // the first player
  player.baddiegrabbedID = rider;
  player.grabbingenemy = true;
  player.state = grip.state;
  player.show(grip.pose);
  player.movespeed = 12;
  player.vsp = 10;
  player.xscale = player.dir = 1;
}

// A rider who is swung or driven into a guard opens him. The blows must then go to the guard, not to the rider, or the
// guard would wait for them for ever.
TEST_F(LastFight, ARiderInTheChefsHandsOpensAGuard) {
  send_clock_off();
  skip_to_guard_after<obj_vigilanteboss>();
  auto& player = stage.player();
  const Grip swings_at_guard{states::grab, player.spr_swingding, {150, 0}};
  const Grip falls_on_guard{states::superslam, player.spr_piledriver, {0, 150}};
  for (const Grip& grip : {swings_at_guard, falls_on_guard}) {
    wait_for([] { return first<obj_noiseboss>()->open() && first<obj_noiseboss>()->flickertime <= 0; });
    auto& guard = stage.find<obj_noiseboss>();
    hold_rider(player, grip);
    guard.x = middle_of_roof;
    guard.hsp = 0;
    guard.cooldown = 500;  // frames in which the guard does not attack
    player.x = guard.x - grip.away.x;
    player.y = guard.y - grip.away.y;
    const int hits = guard.elitehit;
    within(300, [&] { return guard.elitehit < hits && guard.state == states::walk; });
  }
}

// The gunslinger flickers on his way to another spot, until a rider is thrown at him.
TEST_F(LastFight, ADazedGunslingerIsNotFaint) {
  send_clock_off();
  global.boss_invincible = true;
  skip_to_guard_after<obj_dizirozad>();
  auto& gunslinger = wait_for_entrance<obj_vigilanteboss>();
  wait_for([&] { return gunslinger.alpha < 1; });
  throw_at(gunslinger, make<obj_vavevargrabbable>(gunslinger.x, gunslinger.y));
  stage.run(1);
  EXPECT_EQ(gunslinger.state, states::stun);
  EXPECT_EQ(gunslinger.alpha, 1);
}

TEST_F(LastFight, ARiderOpensTheCopyAlsoRightAfterAHit) {
  send_clock_off();
  skip_to_guard_after<obj_noiseboss>();
  auto& copy = wait_for_entrance<obj_fakepepboss>();
  copy.recoil();
  copy.y -= 100;  // a hit counts where the copy meets a wall, mostly in the air
  copy.grounded = false;
  throw_at(copy, make<obj_vavevargrabbable>(copy.x, copy.y));
  stage.run(2);
  EXPECT_EQ(copy.state, states::stun);
  EXPECT_FALSE(copy.invincible);
}

// ---- The last round -----------------------------------------------------------------------------

// A run into a wall shakes the keeper off his feet: he keeps laughing, but cannot be grabbed any more.
TEST_F(LastFight, ATremorEndsTheKeepersOpenMoment) {
  send_clock_off();
  global.boss_invincible = true;
  begin_last_round();
  auto& keeper = stage.find<obj_zerodizazboss_p3>();
  wait_for([&] { return keeper.open(); });
  stage.run(10);
  ASSERT_TRUE(keeper.open());
  auto& player = stage.player();
  const int away = keeper.x < middle_of_roof ? 1 : -1;  // from the keeper, into the farther wall
  player.x = middle_of_roof + 320 * away;
  put_into_run(player, states::mach2, 11 * away);
  stage.play(away > 0 ? "right+attack?bump" : "left+attack?bump");
  stage.run(2);
  EXPECT_FALSE(keeper.grounded);
  EXPECT_FALSE(keeper.open());
  within(60, [&] { return keeper.grounded; });
  stage.run(2);
  EXPECT_EQ(keeper.sprite, spr_zadivadaz_intro4);
  EXPECT_FALSE(keeper.open());
}

// ---- A beaten chef ------------------------------------------------------------------------------

TEST_F(LastFight, TheFightLeavesABeatenChefAlone) {
  auto& clock = wait_for_entrance<obj_zerodizazboss>();
  stage.find<obj_bosscontroller>().player_hp = 0;
  stage.run(2);

  // The clock loses its last hit while the chef falls.
  clock.elitehit = 0;
  stage.run(2);
  EXPECT_EQ(clock.state, states::walk) << "the clock should not burst over a beaten chef";
  remove(clock);

  // The keeper's boot shakes the whole roof, and throws a chef who still fights off his feet.
  begin_last_round();
  within(100, [&] { return stage.player().grounded; });
  auto& keeper = stage.find<obj_zerodizazboss_p3>();
  within(100, [&] { return keeper.state == states::walk; });
  keeper.state = states::stomp;
  keeper.show(spr_zadivadaz_stomp);
  constexpr int until_boot_has_landed = 80;  // frames
  for (int frames = 0; frames < until_boot_has_landed; ++frames) {
    stage.run(1);
    ASSERT_TRUE(stage.player().grounded) << "after " << frames << " frames";
  }
}

}  // namespace
