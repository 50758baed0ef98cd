/*
 * Plays the escape lap by lap in a small furnished level and checks what a lap keeps, resets and
 * adds. The tests drive the real player with keys and frames, then read the player, the objects in
 * the room and the shared state in `global`. What a room holds is settled on entering it, so a
 * test sets `global.laps`, `panic` or an option first and enters afterwards. `global.laps` is one
 * behind the lap being run: with 1 the player is on lap two and the portal offers lap three.
 */
#include "level/cycle/escape/laps.h"

#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/lap_switches.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/treasures.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "tests/level/cycle/escape/lap_level.h"

namespace {

using Laps = LapLevel;

// One item of each sort is taken before the lap: the topping of the escape, a usual topping and a
// toppin. That makes 10 + 10 + 1000 points, and the lap adds 2000, so 3020. The enemy listed in
// both `baddieroom` and `escaperoom` is forgotten and may return, while the one in `baddieroom`
// alone stays defeated.
TEST_F(Laps, ALapBringsBackOnlyThePickupsAndEnemiesOfTheEscape) {
  enter(end);
  stand_at(portal_x, 5);
  EXPECT_EQ(player.state, states::normal) << "the portal should be shut before pizza time";

  begin_escape();
  for (double x : {escape_topping_x, topping_x, toppin_x}) stand_at(x, 20);
  const Id enemy{7}, old_enemy{8};
  global.baddieroom.add(enemy);
  global.escaperoom.add(enemy);
  global.baddieroom.add(old_enemy);
  take_lap();
  EXPECT_EQ(player.x, entrance_x);
  EXPECT_TRUE(player.visible);
  EXPECT_TRUE(global.lap);
  const int toppings = 2 * 10, toppin = 1000, lap_bonus = 2000;
  EXPECT_EQ(global.collect, toppings + toppin + lap_bonus);
  EXPECT_FALSE(global.baddieroom.holds(enemy));
  EXPECT_TRUE(global.baddieroom.holds(old_enemy));

  // The room is entered again because its objects are made anew then, which shows what the lap has
  // forgotten: the topping of the escape is back, the usual topping and the toppin's box are not.
  enter(end);
  EXPECT_TRUE(exists<obj_escapecollect>());
  EXPECT_FALSE(exists<obj_collect>());
  EXPECT_FALSE(exists<obj_pizzaboxunopen>());
}

TEST_F(Laps, ALongLapIsAnnouncedWhileARunnerCanStillStop) {
  begin_escape();
  global.laps = 1;
  enter(end);
  EXPECT_GT(portal_x - player.x, 900) << "the player should still be at the door, far from the portal";
  ASSERT_TRUE(exists<obj_transfotip>());
  EXPECT_TRUE(first<obj_transfotip>()->text.starts_with("{s}LAP 3"));
}

TEST_F(Laps, TheFifthLapOpensOnlyOnceItIsUnlocked) {
  begin_escape();
  // With 3 the player is on the fourth lap, so this portal would lead to the fifth. Unlocking
  // takes effect at the next entry, hence the second `enter`.
  global.laps = 3;
  enter(end);
  EXPECT_FALSE(exists<obj_lapportal>());
  global.lap5_unlock = true;
  enter(end);
  EXPECT_TRUE(exists<obj_lapportal>());
}

TEST_F(Laps, TheCombosBubbleDiesOnTheLastLapAlsoInTheTutorial) {
  global.leveltosave = "tutorial";
  be_on_lap(2);
  EXPECT_EQ(stage.find<obj_tv>().combospr, spr_tv_deadcombobubble);
}

TEST_F(Laps, TheCombosMascotFallsOnlyFromABubbleThatIsSeen) {
  begin_escape();
  global.laps = 2;
  enter(end);
  const auto& portal = stage.find<obj_lapportal>();
  auto& tv = stage.find<obj_tv>();
  // The order of the two passes matters: with the HUD off first, no face is left over from an
  // earlier pass to spoil the check that none exists.
  for (const bool hud : {false, true}) {
    global.option_hud = hud;
    // The step comes before the position is set, so that whatever it does to the bubble's place is
    // overwritten and the bubble counts as seen.
    tv.step();
    tv.combo_posY = 0;  // where the bubble hangs during a combo
    global.laps = 2;
    begin_lap(portal);  // the fourth, which is the last
    EXPECT_EQ(exists<obj_fallingHUDface>(), hud);
  }
}

// A row names just what differs from the defaults, so lap two means a full escape time, no clock
// and no chaser. The rows are played in one run, each lap building on the one before, and must
// therefore stay in rising order without gaps.
TEST_F(Laps, EachLapHasItsTimeAndItsChasersUpToTheFifth) {
  constexpr int for_a_room = 3;  // seconds that the clock adds in each new room
  const struct {
    int lap;
    double fill = escape_time;
    int clock = 0;        // seconds
    int lapghost = 0;     // follows the player's own path
    int skorvexe = 0;     // hurts
    int ghostfollow = 0;  // ends the run
  } laps[] = {{.lap = 2},
              {.lap = 3, .fill = 0.75 * escape_time, .lapghost = 1},
              {.lap = 4, .clock = 37 + for_a_room, .skorvexe = 1},
              {.lap = 5, .clock = 33 + for_a_room, .skorvexe = 1, .ghostfollow = 1}};
  begin_escape();
  global.lap5_unlock = true;
  for (const auto& lap : laps) {
    take_lap();
    SCOPED_TRACE(testing::Message() << "lap " << lap.lap);
    EXPECT_EQ(present_lap(), lap.lap);
    EXPECT_NEAR(global.fill, lap.fill, 15);
    // Without a clock in the room the value is 0, which is also the default of a row, so laps
    // without a clock need no check of their own.
    EXPECT_EQ(exists<obj_wartimer>() ? first<obj_wartimer>()->seconds_left() : 0, lap.clock);
    EXPECT_EQ(count<obj_lapghost>(), lap.lapghost);
    EXPECT_EQ(count<obj_skorvexe>(), lap.skorvexe);
    EXPECT_EQ(count<obj_ghostfollow>(), lap.ghostfollow);
  }

  // Lap five began with 33 + 3 seconds, its first room already counted. The end is new and adds 3,
  // but going back to the start and to the end again adds nothing: 33 + 2 * 3 = 39.
  for (Room room : {end, start, end}) enter(room);
  EXPECT_FALSE(exists<obj_lapportal>()) << "there should be no sixth lap";
  EXPECT_EQ(first<obj_wartimer>()->seconds_left(), 33 + 2 * for_a_room) << "each room should add its seconds only once";
  scr_playerreset();
  EXPECT_FALSE(exists<CarryingGhost>());
  EXPECT_FALSE(exists<obj_skorvexe>());
  EXPECT_FALSE(exists<obj_wartimer>());
}

TEST_F(Laps, TheNextRunForgetsTheEscapeAndItsPumpkins) {
  begin_escape();
  global.lap_pumpkins = 7;
  scr_playerreset();
  EXPECT_EQ(stage.find<obj_tv>().chunkmax, 0);
  EXPECT_EQ(global.lap_pumpkins, 0);
}

// The escape is not begun by hand here, since the portal itself has to do it. Three of ten
// pumpkins are left in the counter, so 7 must be credited to the lap before the counter starts
// again at 10.
TEST_F(Laps, InTheLevelOfPumpkinsTheFirstPortalStartsPizzaTime) {
  const Room first = furnish("trickytreat_2", {a<obj_pumpkincounter>(0)});
  enter(first);
  constexpr int pumpkins_a_lap = 10, left = 3;
  stage.find<obj_pumpkincounter>().counter = left;
  // Something has to be in `saveroom` beforehand, or its being empty after the portal would prove
  // nothing.
  global.saveroom.add(Id{7});
  enter(furnish("trickytreat_7", {a<obj_lapportal>(500, {{"targetRoom", "trickytreat_2"}})}));
  stand_at(500);
  wait_until_free_in(first);
  EXPECT_EQ(player.x, stage.find<obj_doorA>().x + 16) << "without a lap entrance the player should stand at the door";
  EXPECT_TRUE(global.panic);
  EXPECT_TRUE(global.saveroom.empty());
  EXPECT_EQ(global.lap_pumpkins, pumpkins_a_lap - left);
  EXPECT_EQ(stage.find<obj_pumpkincounter>().counter, pumpkins_a_lap);
  EXPECT_EQ(global.collect, 0) << "this lap should give pumpkins in place of points";
}

// ---- Chasers -----------------------------------------------------------------------------------

TEST_F(Laps, TheThirdLapsGhostCatchesAPlayerWhoStandsStillAndCarriesHimBack) {
  be_on_lap(3);
  // The walk takes the player well away from the entrance, so that finding him there later can
  // come only from being carried.
  stage.hold(Key::right).run(200).release();
  EXPECT_GT(player.x, 1000);
  wait_until([&] { return player.state == states::ghostcaught; }, 100);
  constexpr int carried_for = 41;  // frames
  stage.run(carried_for);
  EXPECT_EQ(player.x, entrance_x);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_EQ(player.alpha, 1);
  stage.run(100);
  EXPECT_EQ(player.state, states::normal) << "the player should get a head start";
}

TEST_F(Laps, APlayerWhomAGhostPullsOutOfATubeIsSeenAgain) {
  be_on_lap(3);
  player.state = states::tube;
  wait_until([&] { return player.state == states::ghostcaught; });
  wait_until([&] { return player.state == states::normal; });
  EXPECT_TRUE(player.visible);
}

TEST_F(Laps, TheLastChasersHurtAndEndTheRun) {
  be_on_lap(4);
  wait_until([&] { return player.state == states::hurt; });
  // The blow has to be over before the next lap is taken, so that lap five starts with a player in
  // his normal state.
  wait_until([&] { return player.state == states::normal; });
  take_lap();
  stage.run(150);
  EXPECT_EQ(current_room(), start) << "the player should have time to look round";
  wait_until([] { return current_room() == "timesuproom"; });
  stage.run(1);
  EXPECT_GT(player.y, room_height()) << "the ghost should take the player out of sight";
}

TEST_F(Laps, AClingyGhostFollowsThePlayerThroughEveryDoor) {
  be_on_lap(5);
  global.cindermoor = true;  // an option: the ghost starts closer
  // The ghost is put far off on purpose: being near the player afterwards must then come from its
  // being placed anew at the door. The option is set before the room is entered because it decides
  // that place.
  stage.find<obj_ghostfollow>().x = 1800;  // far from the door
  enter(end);
  constexpr double closer_start = 430;  // pixels: 300 to the side and 300 up are 424
  EXPECT_LT(distance(stage.find<obj_ghostfollow>(), player), closer_start);
}

TEST_F(Laps, ASwungHenKnocksTheFourthLapsChaserAway) {
  be_on_lap(4);
  auto& chaser = stage.find<obj_skorvexe>();
  player.state = states::duva;
  // The slap is pressed before the chaser is laid on the player, so the swing is already under way
  // when the two meet. A negative `y` means that the chaser was flung above the top of the room.
  stage.tap(Key::slap);
  chaser.x = player.x;
  chaser.y = player.y;
  stage.run(2);
  EXPECT_EQ(player.state, states::mortattack);
  EXPECT_LT(chaser.y, 0);
}

TEST_F(Laps, TheFourthLapsChaserCanBeParried) {
  be_on_lap(4);
  // The taunt has to come shortly before contact, because a chaser that reaches an unprepared
  // player hurts him. A gap of 24 pixels between the boxes is the moment for it.
  wait_until([&] { return box_distance(stage.find<obj_skorvexe>(), player) < 24; });
  stage.tap(Key::taunt).run(5);
  EXPECT_EQ(player.state, states::parry);
}

// ---- The clock of the long laps ----------------------------------------------------------------

TEST_F(Laps, TheClockWaitsForAPlayerInAPitButThenEndsTheLap) {
  be_on_lap(4);
  enter(end);
  auto& clock = stage.find<obj_wartimer>();
  // Entering the room has added seconds to the clock; they are dropped so that exactly one second,
  // 60 frames, is left. The 70 frames after the fall are longer than that, so still being in the
  // room shows that the clock waited.
  clock.addseconds = 0;
  clock.set(1);
  fall_into_pit();
  stage.run(70);
  EXPECT_EQ(current_room(), end);
  wait_until([] { return current_room() == "timesuproom"; });
  wait_until([&] { return player.state == states::gameover; });
}

TEST_F(Laps, TheWarTimerAddsItsBonusBeforeItRunsOut) {
  enter(start);
  auto& timer = make<obj_wartimer>();
  // The clock starts with nothing left, so the run would end at once if the bonus were not counted
  // first.
  timer.set(0);
  timer.addseconds = 300;
  constexpr int steps = 240 + (300 - 240) / 10;  // the first 240 seconds one by one, then ten at once
  // A step takes two frames. There are 240 + 6 = 246 steps, so 492 frames move the whole bonus
  // onto the clock.
  stage.run(2 * steps);
  EXPECT_EQ(timer.minutes * 60 + timer.seconds, 300);
}

TEST_F(Laps, TheWarTimerStopsInASecretAndThenEndsTheLap) {
  enter(start);
  auto& timer = make<obj_wartimer>();
  timer.set(2);
  timer.addseconds = 0;
  Instance& secret = make<obj_ghostcollectibles>();
  // Two seconds are 120 frames, so 200 frames would have used them up if the clock ran in a
  // secret. Once the secret is removed the full time is still there: after 119 frames the player
  // is in the room, and the 120th ends the lap.
  stage.run(200);
  remove(secret);
  stage.run(2 * 60 - 1);
  EXPECT_EQ(current_room(), start);
  stage.run(1);
  EXPECT_EQ(current_room(), "timesuproom");
}

TEST_F(Laps, TheWarTimerRunsOnWhileThePlayerHoldsTheTreasure) {
  enter(furnish("larder", {a<obj_treasure>(500)}));
  auto& timer = make<obj_wartimer>();
  timer.set(30);
  stand_at(500);
  stage.run(2 * 60);
  EXPECT_EQ(player.state, states::gottreasure);
  EXPECT_EQ(timer.seconds_left(), 28);
}

// ---- The rules that the player chooses ---------------------------------------------------------

TEST_F(Laps, TheLapRulesAreSavedAndDamagedOnesAreOff) {
  // Reads the rules from the file into `global` and compares them. Rules that the caller does not
  // name are expected at their defaults.
  const auto expect_saved = [](const ChosenLapRules& rules) {
    read_lap_rules();
    EXPECT_EQ(global.quorvex, rules.quorvex);
    EXPECT_EQ(global.zembla, rules.zembla);
    EXPECT_EQ(global.check_type, rules.check_type);
  };
  const files::Path file = files::save_folder() / "hellData.ini";
  // Damages the file in three ways: a word where a number belongs, a number out of range, and
  // bytes that are no text. The valid rule before them must still be read as 1.
  files::write(file, "[Cindermoor]\nquorvex=\"1\"\nzembla=\"loud\"\nCheckpoint=\"7\"\n\xff\xfe[[\n");
  expect_saved({.quorvex = 1});

  enter(furnish("hall", {a<obj_helltoggle>(500, {{"key", "Checkpoint"}})}));
  stand_at(500);
  stage.play("up*5 none*5 up*5");  // switches the rule twice
  // The values in memory are wiped, so the answers can come only from the file. That `quorvex` is
  // 1 again also shows that saving one rule leaves the others in the file alone.
  global.quorvex = 0;
  global.check_type = 0;
  expect_saved({.quorvex = 1, .check_type = Global::no_checkpoint});
}

}  // namespace
