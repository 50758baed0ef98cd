#include "level/cycle/escape/laps.h"

#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/escape/lap_marks.h"
#include "level/cycle/escape/lap_rules.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/rank.h"
#include "level/objects/toys/delivery.h"
#include "level/objects/toys/farmers.h"
#include "level/objects/toys/warriors.h"
#include "menus/pause.h"
#include "player/core/looks.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "presentation/watchers/older_hud.h"
#include "tests/level/cycle/little_level.h"

namespace {

struct Laps : LittleLevel {
  const Room start = furnish("ruin_pillar", {a<obj_lapportalentrance>(300)});
  const Room end = furnish("ruin_end", {a<obj_lapportal>(1000, {{"targetRoom", "ruin_pillar"}}),
                                        a<obj_escapecollect>(300), a<obj_collect>(400), a<obj_pizzaboxunopen>(500)});
  void begin_escape() {
    global.panic = true;
    global.fill = 900;
    stage.find<obj_tv>().chunkmax = 2000;
  }
  void take_lap() {
    enter(end);
    stand_at(1000);
    wait_until_free_in(start);
  }
  void be_on_lap(int lap) {
    begin_escape();
    global.lap5_unlock = true;
    global.laps = lap - 2;
    take_lap();
  }
};

TEST_F(Laps, ALapBringsBackOnlyThePickupsAndEnemiesOfTheEscape) {
  enter(end);
  stand_at(1000, 5);
  EXPECT_EQ(player.state, states::normal) << "the portal should be shut before pizza time";
  begin_escape();
  for (int x : {300, 400, 500}) stand_at(x, 20);
  const Id enemy{7}, old_enemy{8};
  global.baddieroom.add(enemy);
  global.escaperoom.add(enemy);
  global.baddieroom.add(old_enemy);
  take_lap();
  EXPECT_EQ(player.x, 300);
  EXPECT_TRUE(player.visible && global.lap);
  EXPECT_EQ(global.collect, 1020 + 2000);
  EXPECT_FALSE(global.baddieroom.holds(enemy));
  EXPECT_TRUE(global.baddieroom.holds(old_enemy));
  enter(end);
  EXPECT_TRUE(exists<obj_escapecollect>());
  EXPECT_FALSE(exists<obj_collect>() || exists<obj_pizzaboxunopen>());
}

TEST_F(Laps, ALongLapIsAnnouncedWhileARunnerCanStillStop) {
  begin_escape();
  global.laps = 1;
  enter(end);
  stand_at(1000 - 550, 2);
  ASSERT_TRUE(exists<obj_transfotip>());
  EXPECT_TRUE(first<obj_transfotip>()->text.starts_with("{s}LAP 3"));
}

TEST_F(Laps, EachLapHasItsTimeAndItsChasersUpToTheLimit) {
  const struct {
    double fill = 2000;
    int clock = 0, lapghost = 0, skorvexe = 0, ghostfollow = 0;
  } laps[] = {{},
              {.fill = 1500, .lapghost = 1},
              {.clock = 37 + 3, .skorvexe = 1},
              {.clock = 33 + 3, .skorvexe = 1, .ghostfollow = 1}};
  begin_escape();
  for (const auto& lap : laps) {
    if (global.laps == 3) {
      enter(end);
      EXPECT_FALSE(exists<obj_lapportal>()) << "the fifth lap should not be open yet";
      global.lap5_unlock = true;
    }
    take_lap();
    SCOPED_TRACE(global.laps);
    EXPECT_NEAR(global.fill, lap.fill, 15);
    EXPECT_EQ(exists<obj_wartimer>() ? first<obj_wartimer>()->seconds_left() : 0, lap.clock);
    EXPECT_EQ(count<obj_lapghost>(), lap.lapghost);
    EXPECT_EQ(count<obj_skorvexe>(), lap.skorvexe);
    EXPECT_EQ(count<obj_ghostfollow>(), lap.ghostfollow);
  }
  enter(end);
  enter(start);
  enter(end);
  EXPECT_FALSE(exists<obj_lapportal>());
  EXPECT_EQ(first<obj_wartimer>()->seconds_left(), 33 + 2 * 3) << "each room should add its seconds only once";
  scr_playerreset();
  EXPECT_FALSE(exists<CarryingGhost>() || exists<obj_skorvexe>() || exists<obj_wartimer>());
}

TEST_F(Laps, TheThirdLapsGhostCatchesAPlayerWhoStandsStillAndCarriesHimBack) {
  be_on_lap(3);
  stage.hold(Key::right).run(200).release();
  EXPECT_GT(player.x, 1000);
  wait_until([&] { return player.state == states::ghostcaught; }, 100);
  stage.run(41);
  EXPECT_EQ(player.x, 300);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_EQ(player.alpha, 1);
  stage.run(100);
  EXPECT_EQ(player.state, states::normal) << "the player should get a head start";
}

TEST_F(Laps, TheLastChasersHurtAndEndTheRun) {
  be_on_lap(4);
  wait_until([&] { return player.state == states::hurt; });
  wait_until([&] { return player.state == states::normal; });
  take_lap();
  stage.run(150);
  EXPECT_EQ(current_room(), start) << "the player should have time to look round";
  wait_until([] { return current_room() == "timesuproom"; });
}

TEST_F(Laps, AClingyGhostFollowsThePlayerThroughEveryDoor) {
  be_on_lap(5);
  global.cindermoor = true;
  stage.find<obj_ghostfollow>().x = 1800;
  enter(end);
  EXPECT_LT(distance(stage.find<obj_ghostfollow>(), player), 430);
}

TEST_F(Laps, ASwungHenKnocksTheFourthLapsChaserAway) {
  be_on_lap(4);
  auto& chaser = stage.find<obj_skorvexe>();
  player.state = states::duva;
  stage.tap(Key::slap);
  chaser.x = player.x;
  chaser.y = player.y;
  stage.run(2);
  EXPECT_EQ(player.state, states::mortattack);
  EXPECT_LT(chaser.y, 0);
}

TEST_F(Laps, TheFourthLapsChaserCanBeParried) {
  be_on_lap(4);
  wait_until([&] { return box_distance(stage.find<obj_skorvexe>(), player) < 24; });
  stage.tap(Key::taunt).run(5);
  EXPECT_EQ(player.state, states::parry);
}

TEST_F(Laps, ACheckpointRestoresTheSameLapAsOftenAsItIsLost) {
  global.cheesefollow = global.divovu = global.treasure = true;
  global.combo = 12;
  global.combotime = 60;
  make<obj_pizzakincheese>();
  be_on_lap(4);
  const std::size_t used = global.saveroom.size();
  for (int rules : {0, 1, 0}) {
    global.quorvex = rules;
    enter(end);
    for (int x : {300, 500}) stand_at(x, 20);
    global.combodropped = true;
    lose_the_escape();
    if (rules == 0) {
      stage.run(600).tap(Key::slap);
      wait_until([&] { return global.pause; });
      EXPECT_EQ(current_room(), start);
      stage.find<obj_pause>().resume();
    }
    wait_until_free_in(start);
    EXPECT_EQ(global.laps, 3);
    EXPECT_EQ(global.collect, 2000);
    EXPECT_EQ(global.combo, 12);
    EXPECT_EQ(global.saveroom.size(), used);
    EXPECT_TRUE(global.panic && global.treasure && !global.combodropped && !global.shroomfollow);
    EXPECT_EQ(count<Companion>(), 2);
    EXPECT_EQ(count<obj_skorvexe>(), 1);
    EXPECT_EQ(stage.find<obj_wartimer>().seconds_left(), 40);
  }

  player.backtohubroom = furnish("hub");
  lose_the_escape();
  stage.run(300).tap(Key::taunt);
  wait_until_free_in(player.backtohubroom);
  EXPECT_FALSE(global.checkpointactive || global.laps || exists<Companion>());
  EXPECT_EQ(save().whole("Attempts", "ruin"), 1);
}

TEST_F(Laps, AShotgunPassesAPortalAndIsRestoredByARespawnButNotByContinuing) {
  player.shotgunAnim = true;
  be_on_lap(4);
  EXPECT_TRUE(player.shotgunAnim);
  for (const int rules : {1, 0}) {
    global.quorvex = rules;
    player.shotgunAnim = rules == 0;
    return_to_checkpoint();
    EXPECT_EQ(player.shotgunAnim, rules == 1);
  }
}

TEST_F(Laps, TheQuestionAfterALostLapIsShownWithEveryHud) {
  be_on_lap(3);
  global.option_hud = false;
  make<obj_oldhud>();
  lose_the_escape();
  stage.run(600);
  std::set<Sprite> seen;
  draw::witness = &seen;
  stage.picture();
  draw::witness = nullptr;
  EXPECT_TRUE(seen.contains(spr_tutorialkey));
}

TEST_F(Laps, TheClockWaitsForAPlayerInAPitButThenEndsTheLap) {
  be_on_lap(4);
  enter(end);
  auto& clock = stage.find<obj_wartimer>();
  clock.addseconds = 0;
  clock.set(1);
  player.y = room_height() + 400;
  stage.run(70);
  EXPECT_EQ(current_room(), end);
  wait_until([] { return current_room() == "timesuproom"; });
  wait_until([&] { return player.state == states::gameover; });

  stage.run(400).tap(Key::slap);  // the player chooses to continue
  wait_until([&] { return global.pause; });
  stage.find<obj_pause>().resume();
  wait_until_free_in(start);
  enter(end);
  player.y = room_height() + 400;
  stage.run(5);
  lose_the_escape();  // the lap also ends in a way other than by this clock
  wait_until([&] { return player.state == states::gameover; });
}

TEST_F(Laps, ContinuingTakesNothingAlongFromTheLostLap) {
  be_on_lap(4);
  global.quorvex = 1;
  for (const bool rides : {false, true}) {
    if (rides) {
      scr_switchvavevar();
      take_checkpoint(start);
    }
    enter(end);
    global.combo = 1;
    global.combotime = 60;
    stage.run(2);
    stage.find<obj_music>().secret = true;  // as if a portal had just drawn the player in
    lose_the_escape();
    wait_until([&] { return current_room() == start; });
    stage.run(60);
    EXPECT_FALSE(exists<obj_comboend>() || global.combodropped) << "the checkpoint had no combo to lose";
    EXPECT_FALSE(stage.find<obj_music>().secret);
    EXPECT_FALSE(player.isvavevar);
  }
}

TEST_F(Laps, ACheckpointRestoresKeyFollowersAndTriggers) {
  auto& pumpkins = make<obj_pumpkincounter>();
  global.laps = 2;
  global.key_inv = global.hasfarmer[1] = global.haswarrior[3] = true;
  make<obj_farmer2follow>();
  make<obj_toppinwarrior>().toppinwarrior = 4;
  secretmanager().touchedtriggers = 1;
  take_checkpoint(start);
  global.key_inv = false;
  global.player_damage = 3;
  global.hasfarmer[0] = global.haswarrior[0] = global.shroomfollow = true;
  make<obj_farmer1follow>();
  make<obj_toppinwarrior>();
  make<obj_pizzakinshroom>();
  make<obj_deliverytimer>();
  secretmanager().touchedtriggers = pumpkins.counter = 4;
  return_to_checkpoint();
  EXPECT_TRUE(global.key_inv && exists<obj_keyfollow>() && exists<obj_farmer2follow>());
  EXPECT_FALSE(exists<obj_pizzakinshroom>() || count<obj_farmer1follow>() > 1) << "later followers should be gone";
  ASSERT_EQ(count<obj_toppinwarrior>(), 1);
  EXPECT_EQ(first<obj_toppinwarrior>()->toppinwarrior, 4);
  EXPECT_FALSE(exists<obj_deliverytimer>()) << "the delivery should end";
  EXPECT_EQ(secretmanager().touchedtriggers, 1);
  EXPECT_EQ(pumpkins.counter, 10);
  EXPECT_EQ(global.player_damage, 3) << "hits should stay counted";
}

TEST_F(Laps, TheNextRunForgetsTheEscapeAndItsPumpkins) {
  begin_escape();
  global.lap_pumpkins = 7;
  scr_playerreset();
  EXPECT_EQ(stage.find<obj_tv>().chunkmax, 0);
  EXPECT_EQ(global.lap_pumpkins, 0);
}

TEST_F(Laps, TheOptionSaysWhichLapsHaveACheckpoint) {
  const char* const given[] = {"--xxx", "---x-", "-----"};  // for each option, an x for each lap with a checkpoint
  for (int kind = 0; kind < 3; ++kind)
    for (int laps = 0; laps < 5; ++laps) {
      global.checkpointactive = false;
      global.check_type = kind;
      global.laps = laps;
      take_checkpoint(start);
      EXPECT_EQ(global.checkpointactive, given[kind][laps] == 'x') << kind << ", " << laps;
    }
}

TEST_F(Laps, TheWarTimerAddsItsBonusBeforeItRunsOut) {
  enter(start);
  auto& timer = make<obj_wartimer>();
  timer.set(0);
  timer.addseconds = 300;
  stage.run(2 * (240 + 6));
  EXPECT_EQ(timer.minutes * 60 + timer.seconds, 300);
  timer.set(2);
  Instance& secret = make<obj_ghostcollectibles>();
  stage.run(200);
  remove(secret);
  stage.run(119);
  EXPECT_EQ(current_room(), start);
  stage.run(1);
  EXPECT_EQ(current_room(), "timesuproom");
}

TEST_F(Laps, InTheLevelOfPumpkinsTheFirstPortalStartsPizzaTime) {
  const Room first = furnish("trickytreat_2", {a<obj_pumpkincounter>(0)});
  enter(first);
  stage.find<obj_pumpkincounter>().counter = 3;
  global.saveroom.add(Id{7});
  enter(furnish("trickytreat_7", {a<obj_lapportal>(500, {{"targetRoom", "trickytreat_2"}})}));
  stand_at(500);
  wait_until_free_in(first);
  EXPECT_EQ(player.x, 80) << "without a lap entrance the player should stand at the door";
  EXPECT_TRUE(global.panic && global.saveroom.empty());
  EXPECT_EQ(global.lap_pumpkins, 7);
  EXPECT_EQ(stage.find<obj_pumpkincounter>().counter, 10);
  EXPECT_EQ(global.collect, 0);
}

TEST_F(Laps, ALapMarkIsNeverReplacedByALesserOne) {
  const struct {
    int stored, laps;
    const char* rank;
    int mark, lap5;
  } cases[] = {{0, 1, "p", 0, 0}, {0, 2, "a", 1, 0}, {1, 2, "p", 3, 0}, {3, 3, "d", 2, 0},  {2, 2, "p", 2, 0},
               {4, 3, "s", 4, 0}, {0, 4, "s", 2, 1}, {2, 4, "p", 4, 2}, {99, 2, "c", 1, 0}};
  for (const auto& row : cases) {
    save() = {};
    save().set("LHRank", "ruin", row.stored);
    global.laps = row.laps;
    global.rank = row.rank;
    save_lap_result("ruin");
    EXPECT_EQ(save().whole("LHRank", "ruin"), row.mark) << row.stored << ", " << row.laps << row.rank;
    EXPECT_EQ(save().whole("LHLap5", "ruin"), row.lap5) << row.stored << ", " << row.laps << row.rank;
  }

  save() = {};
  global.laps = 4;
  global.rank = "s";
  for (const char* level : tower_levels) {
    EXPECT_FALSE(save().flag("achievements", "lapmasterach") || save().flag("achievements", "lap4lapranks5"));
    save_lap_result(level);
  }
  EXPECT_TRUE(save().flag("achievements", "lapmasterach") && save().flag("achievements", "lap4lapranks5"));
}

TEST_F(Laps, ALapMarkIsSavedWithTheRank) {
  be_on_lap(3);
  scr_do_rank();
  EXPECT_EQ(save().whole("LHRank", "ruin"), 1);
  EXPECT_FALSE(exists<obj_lapghost>());
}

TEST_F(Laps, TheLapRulesAreSavedAndDamagedOnesAreOff) {
  const auto rules = [] { return std::array{global.quorvex, global.zembla, global.check_type}; };
  const files::Path file = files::save_folder() / "hellData.ini";
  files::write(file, "[Cindermoor]\nquorvex=\"1\"\nzembla=\"loud\"\nCheckpoint=\"7\"\n\xff\xfe[[\n");
  read_lap_rules();
  EXPECT_EQ(rules(), (std::array{1, 0, 0}));

  enter(furnish("hall", {a<obj_helltoggle>(500, {{"key", "Checkpoint"}})}));
  stand_at(500);
  stage.play("up*5 none*5 up*5");
  global.quorvex = global.check_type = 0;
  read_lap_rules();
  EXPECT_EQ(rules(), (std::array{1, 0, 2}));
  std::filesystem::remove(file);
}

}  // namespace
