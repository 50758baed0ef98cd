// What only one of the guards does, and how a fight against a guard is lost

#include <set>

#include "bosses/copy/chase.h"
#include "bosses/copy/fakepep.h"
#include "bosses/floor/circus.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/duel_intro.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/stunt_props.h"
#include "bosses/floor/vigilante.h"
#include "level/objects/blows/blasts.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "tests/bosses/guards.h"

namespace {

// ---- The player's last pip ----------------------------------------------------------------------

TEST(Guards, APlayerWhoLosesHisLastPipWithTheLastBlowWins) {
  GuardFight s(against::painter);
  s.begin();
  s.play("none?normal");
  auto& fight = s.find<obj_bosscontroller>();
  fight.player_hp = 0;
  destroy_all<Boss>();
  s.run(2);
  EXPECT_TRUE(fight.bossdead);
  EXPECT_FALSE(exists<obj_bossplayerdeath>());
}

// An explosion takes the last pip in the very frame in which the player runs into the prankster.
TEST(Guards, APlayerWhoIsHurtStrikesNoLastBlow) {
  GuardFight s(against::prankster);
  s.begin_without_losing_pips();
  auto& boss = s.find<obj_noiseboss>();
  run_until(s, [&] { return boss.blinks(); }, half_a_minute);
  boss.leave_hits(1);
  boss.cooldown = 100;  // frames for which he goes on bowing
  boss.hsp = 0;

  auto& player = s.player();
  constexpr double middle = 480;
  player.x = boss.x = middle;
  player.y = boss.y;
  player.state = states::mach3;
  player.xscale = 1;
  player.movespeed = 14;
  player.invtime = 0;
  Boss::end_wound(player);
  global.boss_invincible = false;
  s.find<obj_bosscontroller>().player_hp = 1;
  make<obj_canonexplosion>(player.x, player.y);
  s.hold(Key::right, Key::attack).run(1);
  EXPECT_EQ(player.state, states::hurt);
  expect_second_try_after_loss(s);
}

// Takes the last pip of a player who looks to the left, and so flies to the way out at the right side of the room.
void expect_no_escape_from(double x, GuardFight& s) {
  const Room room = current_room();
  auto& player = s.player();
  player.state = states::normal;
  player.x = x;
  player.xscale = -1;
  s.find<obj_bosscontroller>().player_hp = 0;
  constexpr int until_player_lies = 120;  // frames
  s.run(until_player_lies);
  EXPECT_EQ(current_room(), room);
  EXPECT_TRUE(player.grounded);
}

TEST(Guards, ABeatenPlayerFliesThroughNoWayOut) {
  {
    GuardFight s(against::copycat);
    s.begin();
    destroy_all<obj_fakepepsolid>();  // the wall between the arena and the hallway
    expect_no_escape_from(800, s);
  }
  GuardFight s(against::copycat);
  s.run(1);
  s.find<obj_fakepephallwaystart>().touch(s.player());
  s.run(60);
  ASSERT_EQ(current_room(), "boss_fakepephallway");
  constexpr double before_exit = 9400;
  expect_no_escape_from(before_exit, s);
}

TEST(Guards, ABeatenPlayerLiesForTwoHundredFramesWhateverHePresses) {
  GuardFight s(against::painter);
  s.begin();
  s.find<obj_bosscontroller>().player_hp = 0;
  run_until(s, [&] { return s.player().sprite == spr_player_outofpizza3; }, half_a_minute);
  s.hold(Key::jump);
  auto has_left = [&] { return current_room() != arena(s.guard); };
  EXPECT_NEAR(run_until(s, has_left), 200, 5);
}

TEST(Guards, APlayerCaughtInTheHallwayFightsAgainWithoutTheCards) {
  GuardFight s(against::copycat);
  Fighter bot(s, against::copycat);
  for (int frames = 0; current_room() != "boss_fakepephallway"; ++frames)
    ASSERT_TRUE(frames < ten_minutes && bot.play_frame());
  expect_second_try_after_loss(s);
}

// ---- The painter --------------------------------------------------------------------------------

// Something that the painter does, depending on the hits that he has taken: he has ten in a phase.
struct Act {
  int after_hits, state;
};
constexpr Act runs_into_wall{0, states::stun}, sticks_in_floor{4, states::freefallland},
    stomps_and_rolls{6, states::rolling}, shrugs_off_wall{8, states::stun};

const obj_dizirozad& wait_for(const Act& act, GuardFight& s) {
  auto& boss = s.find<obj_dizirozad>();
  boss.leave_hits(boss.row->hits - act.after_hits);
  run_until(s, [&] { return boss.state == act.state; }, half_a_minute);
  return boss;
}
int frames_open(const Act& act, GuardFight& s) {
  const auto& boss = wait_for(act, s);
  auto is_over = [&] { return boss.state != act.state; };
  int open = 0;
  run_until(s, is_over, half_a_minute, [&] { open += !boss.invincible; });
  return open;
}

TEST(Guards, ThePainterIsOpenWhileHeSticksFallsOrHasRunIntoAWall) {
  GuardFight s(against::painter);
  s.begin_without_losing_pips();
  EXPECT_GT(frames_open(runs_into_wall, s), 40);
  EXPECT_EQ(frames_open(sticks_in_floor, s), 90);
  EXPECT_GT(frames_open(stomps_and_rolls, s), 20) << "the painter should be open while he falls";
  EXPECT_EQ(frames_open(shrugs_off_wall, s), 0);
}

TEST(Guards, ThePainterIsClosedWhileHeRisesFromAStomp) {
  GuardFight s(against::painter);
  s.begin_without_losing_pips();
  const auto& boss = wait_for(stomps_and_rolls, s);
  auto is_over = [&] { return boss.state != states::rolling; };
  int rises = 0, open = 0;  // frames
  run_until(s, is_over, half_a_minute, [&] {
    if (boss.vsp >= 0) return;
    ++rises;
    open += !boss.invincible;
  });
  EXPECT_GT(rises, 0);
  EXPECT_EQ(open, 0);
}

// The player is slimmer than the painter, and so can stand closer to the wall.
TEST(Guards, ThePainterIsNotStuckInTheWallAfterALeapAtHimInTheCorner) {
  GuardFight s(against::painter);
  s.begin();
  s.play("none?normal");
  auto& boss = s.find<obj_dizirozad>();
  boss.state = states::stun;
  boss.stunned = 200;
  boss.x = 92;
  s.player().x = 80;
  s.play("left*2 left+jump+slap");
  run_until(s, [&] { return boss.state == states::walk; });
  EXPECT_FALSE(boss.touching<obj_solid>());
}

// ---- The gunslinger -----------------------------------------------------------------------------

TEST(Guards, TheGunslingersJumpFiresOneBulletToTheLeft) {
  GuardFight s(against::gunslinger);
  s.begin_without_losing_pips();
  auto& boss = s.find<obj_vigilanteboss>();
  boss.leave_hits(boss.row->hits - 2);  // the gunslinger draws this weapon after two hits
  run_until(s, [&] { return boss.sprite == spr_vigilante_uzi; }, half_a_minute);
  auto has_landed = [&] { return boss.state != states::machinegun; };
  std::set<Id> left, right;
  run_until(s, has_landed, half_a_minute, [&] {
    for (const auto& bullet : all<obj_uziprojectile>()) {
      if (bullet.hsp < -1) left.insert(bullet.id());
      if (bullet.hsp > 1) right.insert(bullet.id());
    }
  });
  EXPECT_EQ(left.size(), 1);
  EXPECT_GT(right.size(), 2);
}

TEST(Guards, ThrownJunkOpensTheGunslinger) {
  GuardFight s(against::gunslinger);
  s.begin();
  auto& boss = s.find<obj_vigilanteboss>();
  auto& junk = make<obj_junk>(boss.x, boss.y);
  junk.thrown = true;
  s.run(2);
  EXPECT_EQ(boss.state, states::stun);
  EXPECT_TRUE(boss.open());
  EXPECT_FALSE(exists<obj_junk>());
}

TEST(Guards, AHeldChargeOutlastsTheGunslingersFirstFallButNotTheWayToADuel) {
  const struct {
    const char* what;
    void (*begin)(obj_vigilanteboss&);
    bool is_kept;
  } scenes[] = {
      {.what = "the first fall", .begin = [](auto& boss) { boss.be_shot_down(spr_playerV_hurt); }, .is_kept = true},
      {.what = "a duel", .begin = [](auto& boss) { boss.phase = 2, boss.elitehit = 0; }, .is_kept = false}};
  for (const auto& scene : scenes) {
    GuardFight s(against::gunslinger);
    s.begin();
    s.play("slap*40");
    const double charge = s.player().pistolcharge;
    EXPECT_GT(charge, 10);
    scene.begin(s.find<obj_vigilanteboss>());
    s.play("slap*60");
    EXPECT_EQ(s.player().pistolcharge, scene.is_kept ? charge : 0) << scene.what;
  }
}

// The player shoots too early, too late, and in time. The key that closes the pause does not count as a shot.
TEST(Guards, ADuelIsLostTwiceAndThenWon) {
  GuardFight s(against::gunslinger);
  global.boss_invincible = true;
  Fighter bot(s, against::gunslinger);
  const auto& boss = s.find<obj_vigilanteboss>();
  auto play_to_duel = [&] {
    for (int frames = 0; boss.state != states::duel; ++frames)
      if (frames == ten_minutes || !bot.play_frame()) return false;
    s.release();
    run_until(s, [] { return !exists<obj_vigilante_duelintro>(); }, half_a_minute);
    return true;
  };
  auto expect_player_shot = [&] {
    EXPECT_EQ(s.player().state, states::hurt);
    s.play("none*90");
    EXPECT_EQ(boss.elitehit, 1) << "the gunslinger should fight on with his last hit";
  };

  ASSERT_TRUE(play_to_duel());
  s.play("start none*10 slap none*10");
  EXPECT_FALSE(global.pause);
  EXPECT_EQ(s.player().state, states::duel);
  s.play("slap");
  expect_player_shot();

  ASSERT_TRUE(play_to_duel());
  run_until(s, [&] { return s.player().state != states::duel; });
  EXPECT_EQ(boss.signspr, spr_duel_shoot);
  expect_player_shot();

  ASSERT_TRUE(play_to_duel());
  EXPECT_TRUE(s.fight_to_the_end());
}

// Also where the view reaches beyond a wall of the yard.
TEST(Guards, TheCloseUpsBeforeTheDuelPassBothFacesWithoutAHalt) {
  GuardFight s(against::gunslinger);
  s.begin();
  make<obj_vigilante_duelintro>(0, 0);
  run_until(s, [] { return view.width < usual_view; }, half_a_minute);
  double expected = view.x;
  int jumps = 0;
  run_until(s, [] { return view.width == usual_view; }, half_a_minute, [&] {
    jumps += view.x != expected;
    expected = view.x + 1;  // pixel a frame
  });
  EXPECT_EQ(jumps, 1) << "from one face to the other";
}

TEST(Guards, AWonDuelLeavesTheGunslingersBarEmpty) {
  GuardFight s(against::gunslinger);
  s.begin();
  auto& boss = s.find<obj_vigilanteboss>();
  boss.phase = 2;
  boss.elitehit = 0;
  run_until(s, [&] { return boss.signspr == spr_duel_shoot; }, half_a_minute);
  s.play("slap");
  for (int frames = 0; frames < 5; ++frames) {
    s.run(1);
    EXPECT_EQ(s.find<obj_bosscontroller>().boss_prevhp, 0);
  }
  EXPECT_FALSE(exists<obj_vigilanteboss>());
}

TEST(Guards, NoDuelBeginsOnceTheChefHasFallen) {
  GuardFight s(against::gunslinger);
  s.begin();
  auto& boss = s.find<obj_vigilanteboss>();
  boss.phase = 2;
  boss.elitehit = 0;  // player and boss lose their last pip at once
  s.find<obj_bosscontroller>().player_hp = 0;
  s.run(5);
  EXPECT_NE(boss.state, states::duel);
  expect_second_try_after_loss(s);
}

// ---- The prankster ------------------------------------------------------------------------------

// Waits for the prankster's next ride on the trolley, and keeps the player in the corner until it is over.
int hurts_in_next_ride(GuardFight& s) {
  const auto& boss = s.find<obj_noiseboss>();
  auto is_over = [&] { return !boss.in(states::mach2, states::machslide); };
  run_until(s, [&] { return boss.state == states::mach2; }, half_a_minute);
  int hurts = 0;
  bool was_hurt = true;  // a hurt from before the ride does not count
  run_until(s, is_over, half_a_minute, [&] {
    constexpr double corner = 80;  // x
    s.player().x = corner;
    const bool is_hurt = s.player().state == states::hurt;
    if (is_hurt && !was_hurt) ++hurts;
    was_hurt = is_hurt;
  });
  return hurts;
}

// In some rides the prankster turns before he reaches the corner, so that the best of three counts.
TEST(Guards, TheTrolleyHurtsAPlayerInTheCornerTwice) {
  GuardFight s(against::prankster);
  s.begin_without_losing_pips();
  int most = 0;
  for (int ride = 0; ride < 3; ++ride) most = std::max(most, hurts_in_next_ride(s));
  EXPECT_GE(most, 2);
}

TEST(Guards, ATrolleyThrowsItsPassengerBackForTheSameTimeAfterEveryRide) {
  const std::string air(30, '.'), floor(30, '#');
  std::set<int> lengths;  // frames
  for (int cells_to_wall = 2; cells_to_wall < 20; ++cells_to_wall) {
    Stage s({air, air, "P" + std::string(cells_to_wall, '.') + "#", floor});
    make<obj_skateboardnoise>(s.player().x, s.player().y);
    s.play("none?bump");
    lengths.insert(run_until(s, [&] { return s.player().state != states::bump; }, half_a_minute));
  }
  EXPECT_EQ(lengths.size(), 1) << "from " << *lengths.begin() << " to " << *lengths.rbegin() << " frames";
}

TEST(Guards, ABombHopsOnWithoutARest) {
  Stage s({"....................", "....................", "P...................", "####################"});
  constexpr double start = 150, hop = 120;  // pixels
  make<obj_noisebombboss>(start, 0);
  double reached = 0;
  run_until(s, [] { return !exists<obj_noisebombboss>(); }, half_a_minute,
            [&] { reached = first<obj_noisebombboss>()->x; });
  EXPECT_GT(reached, start + 3 * hop) << "the bomb should hop three times";
}

// The trap looks like the prankster taking a bow until a player comes near.
TEST(Guards, AnArmedTrapBlinksLikeThePrankster) {
  GuardFight s(against::prankster);
  s.begin_without_losing_pips();
  auto& boss = s.find<obj_noiseboss>();
  boss.leave_hits(0);  // ends the first phase
  constexpr double middle = 480, left_end = 100, right_end = 860, near = 190;
  auto stay_far_away = [&] { s.player().x = boss.x < middle ? right_end : left_end; };
  run_until(s, [&] { return boss.phase > 1 && !exists<obj_noiseballooncrash>(); }, half_a_minute, stay_far_away);
  run_until(s, [&] { return boss.sprite == spr_playerN_bodyslamland; }, half_a_minute, stay_far_away);
  int blinks = 0;
  for (int frames = 0; frames < 400; ++frames) {
    stay_far_away();
    s.run(1);
    blinks += boss.flash;
  }
  EXPECT_EQ(boss.state, states::walk) << "the trap should wait";
  EXPECT_GT(blinks, 100);
  s.player().x = boss.x - near;
  s.run(1);
  EXPECT_EQ(boss.sprite, spr_noise_copyexplode);
}

TEST(Guards, TheChefKeepsScreamingAtTheLoadedMinigun) {
  GuardFight s(against::prankster);
  s.begin_without_losing_pips();
  auto& boss = s.find<obj_noiseboss>();
  run_until(s, [&] { return boss.state == states::walk; }, half_a_minute);
  boss.phase = 2;
  boss.last_touch(s.player());  // begins the last brawl, after which the minigun comes
  run_until(s, [&] { return boss.sprite == spr_playerN_minigunidle; }, half_a_minute);
  s.run(60);
  EXPECT_EQ(s.player().sprite, spr_player_gnomecutscene4);
}

// ---- The copy -----------------------------------------------------------------------------------

bool shows_force(double scale_y) {
  for (const auto& effect : all<obj_parryeffect>())
    if (effect.sprite == spr_piledrivereffect && effect.scale_y == scale_y) return true;
  return false;
}

TEST(Guards, TheCopyTakesOffWithForceInBothDirections) {
  GuardFight s(against::copycat);
  s.begin_without_losing_pips();
  s.run(60);  // until the player's last dash is over
  auto& copy = s.find<obj_fakepepboss>();
  copy.leave_hits(copy.row->hits - 3);  // the copy makes its super jump after three hits
  copy.state = states::walk;
  const struct {
    Sprite look;
    double scale_y;  // of the force
  } flights[] = {{spr_fakevavazuz_superjump, -1}, {spr_fakevavazuz_superjumpdown, 1}};
  for (const auto& flight : flights) {
    run_until(s, [&] { return copy.sprite == flight.look; }, half_a_minute);
    s.run(1);
    EXPECT_TRUE(shows_force(flight.scale_y)) << flight.look->name;
  }
}

TEST(Guards, TheCopyHurtsWhileItPutsItsHeadBackOn) {
  GuardFight s(against::copycat);
  s.begin_without_losing_pips();
  auto& copy = s.find<obj_fakepepboss>();
  copy.leave_hits(copy.row->hits - 4);  // the copy throws its head after four hits
  copy.state = states::walk;
  run_until(s, [&] { return copy.sprite == spr_fakevavazuz_gethead; }, half_a_minute);
  auto& player = s.player();
  Boss::end_wound(player);
  player.state = states::normal;
  player.invtime = 0;
  player.x = copy.x;
  s.run(1);
  EXPECT_EQ(player.state, states::hurt);
}

}  // namespace
