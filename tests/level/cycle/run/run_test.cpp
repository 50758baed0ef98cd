#include "frame/notifications.h"
#include "level/cycle/run/run.h"

#include "enemies/roster/walkers/slime.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/cycle/run/rank_screen.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/titlecard.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "rooms/rooms.h"
#include "sound/layer.h"
#include "tests/level/cycle/small_tower.h"
#include "tests/tracks.h"

namespace {

struct LevelRun : testing::Test, SmallTower {};

TEST_F(LevelRun, LeadsFromTheGateToPillarExitAndRankAndBackWithMoney) {
  const double at_gate = s.player().x;
  enter_level();
  EXPECT_EQ(global.leveltosave, "entrance");
  EXPECT_FALSE(exists<obj_pigtotal>());
  s.play("up none*5");
  EXPECT_FALSE(exists<obj_endlevelfade>()) << "the exit should be shut until the escape";

  global.collect = 9000;
  global.cheesefollow = global.treasure = true;
  s.play("right+attack>1480");
  EXPECT_TRUE(global.panic);
  EXPECT_EQ(s.player().state, states::mach3) << "the pillar should not stop a runner";
  s.play("left+attack<700 left<330 none*30 up none");
  EXPECT_FALSE(global.panic);
  EXPECT_EQ(saved.text("Ranks", "entrance"), "a");

  back_from_rank();
  EXPECT_EQ(s.player().x, at_gate);
  EXPECT_TRUE(s.player().visible);
  EXPECT_EQ(global.leveltosave, "");
  const LevelRecord& record = s.find<obj_startgate>().record;
  EXPECT_EQ(record.rank, rank_number("a"));
  EXPECT_EQ(record.toppins, (Toppins{false, true}));
  EXPECT_TRUE(record.treasure);
  EXPECT_EQ(global.pigtotal, 10);
  EXPECT_EQ(global.pigtotal_add, 10);
  s.run(60);
  EXPECT_EQ(global.pigtotal_add, 0);
}

TEST_F(LevelRun, AtFullSpeedTheExitTakesAPressOfUpButNotAHeldKey) {
  enter_level();
  s.play("right+attack>1480");
  for (const auto& [pressed_at, ends] : {std::pair{450, false}, {380, true}}) {
    s.play(concat("right>1300 left+attack<", pressed_at, " left+up+attack*80 none*60"));
    EXPECT_EQ(saved.has("Ranks", "entrance"), ends) << pressed_at;
  }
}

TEST_F(LevelRun, TheResultIsOnTheDiskBeforeTheRankScreen) {
  savesystem().slot = global.currentsavefile = 2;
  enter_level();
  global.collect = 5000;
  global.secretfound = 2;
  global.tomatofollow = true;
  leave_by_exit();
  files::finish();
  ASSERT_EQ(current_room(), level);
  const Ini file(files::read(files::save_folder() / "saves/saveData2.ini").text);
  EXPECT_EQ(file.whole("Highscore", "entrance"), 5000);
  EXPECT_EQ(file.whole("Secret", "entrance"), 2);
  EXPECT_TRUE(file.flag("Toppin", "entrance3"));
  savesystem().delete_slot(2);
}

TEST_F(LevelRun, AGateNeedsThePlayerOnTheGroundAndShowsOneTitleCard) {
  s.play("jump*8 up none?ground none*80");
  EXPECT_EQ(s.player().state, states::normal);
  int most_cards = 0;
  for (int i = 0; i < 40; ++i) {
    s.play("up none");
    most_cards = std::max(most_cards, count<obj_titlecard>());
  }
  EXPECT_EQ(most_cards, 1);
}

TEST_F(LevelRun, NothingFromTheTowerCountsInTheLevel) {
  global.combo = 5;
  global.combotime = 3;
  global.comboscore = global.collect = 60;
  global.fill = 0;
  global.saveroom.add(Id(7));
  s.play("up none*100");
  EXPECT_FALSE(secretmanager().init) << "the first room should register its secrets' rules";
  s.play("none@trial_1");
  EXPECT_FALSE(global.combodropped);
  EXPECT_EQ(global.collect, 0);
  EXPECT_EQ(global.fill, 500);
  EXPECT_EQ(global.levelattempts, 1);
  EXPECT_TRUE(global.saveroom.empty());
}

// ---- The escape --------------------------------------------------------------------------------

TEST_F(LevelRun, OnlyAttacksBreakThePillar) {
  struct {
    const char* what;
    double x, y;
    const char* keys;
    bool breaks;
  } const cases[] = {{"a walk", 1400, 466, "right*60", false},
                     {"a jump on top", 1504, 200, "none*60", false},
                     {"a grab dash", 1380, 466, "right slap none*40", true},
                     {"a body slam", 1504, 100, "none*3 down*70", true},
                     {"an uppercut", 1450, 466, "right*10 up+slap none*20", true}};
  for (const auto& c : cases) {
    global.panic = false;
    global.saveroom.clear();
    visit(level);
    s.player().state = states::normal;
    s.player().x = c.x;
    s.player().y = c.y;
    s.play(c.keys);
    EXPECT_EQ(global.panic, c.breaks) << c.what;
    EXPECT_EQ(exists<obj_hungrypillar>(), !c.breaks) << c.what;
  }
}

TEST_F(LevelRun, AnEnemyOfTheEscapeAppearsNearThePlayerInPizzaTime) {
  enter_level();
  s.play("right>450");
  EXPECT_FALSE(exists<obj_cheeseslime>());
  s.play("left<350");
  global.panic = true;
  s.run(5);
  EXPECT_FALSE(exists<obj_cheeseslime>());
  s.play("right>405");
  EXPECT_EQ(s.find<obj_cheeseslime>().state, states::stun);
  s.play("right+attack>1300");
  EXPECT_EQ(global.enemykilled, 1);
}

TEST_F(LevelRun, TheEscapeLastsAsManySecondsAsItsRecordSays) {
  const int seconds = static_cast<int>(level_named("medieval")->pillars[0].seconds);
  visit(lay("medieval_10", {{"obj_doorA", 288, 32}, {"obj_hungrypillar", 1504, 96}}));
  destroy(s.find<obj_hungrypillar>());
  EXPECT_EQ(s.find<obj_tv>().chunkmax, 12 * seconds);
  auto& clock = s.find<obj_chunktimer>();
  for (int frame = 1; frame < 60 * seconds; ++frame) clock.step();
  EXPECT_FALSE(exists<obj_zerodizaz>());
  clock.step();
  EXPECT_EQ(global.fill, 0);
  EXPECT_TRUE(exists<obj_zerodizaz>());
}

TEST_F(LevelRun, TheEscapesClockStopsInASecret) {
  enter_level();
  global.panic = true;
  global.fill = 1;
  auto& secret = make<obj_ghostcollectibles>();
  s.run(30);
  remove(secret);
  s.run(4);
  EXPECT_FALSE(exists<obj_zerodizaz>());
  s.run(1);
  EXPECT_TRUE(exists<obj_zerodizaz>());
}

TEST_F(LevelRun, APlayerWhoIsCaughtKeepsHisOldRecord) {
  saved.set("Highscore", "entrance", 700);
  saved.set("Ranks", "entrance", "d");
  saved.set("Attempts", "entrance", 4);
  const Point at_gate{s.player().x, s.player().y};
  enter_level();
  global.collect = 20000;
  global.shroomfollow = global.panic = true;
  global.fill = 1;
  s.play("none@timesuproom none?gameover");
  EXPECT_FALSE(exists<obj_zerodizaz>());
  s.play("none@tower_trial none?backtohub");
  EXPECT_LT(s.player().y, at_gate.y - 1000);
  s.play("none?normal none*3");
  EXPECT_EQ(s.player().x, at_gate.x);
  EXPECT_EQ(s.player().y, at_gate.y);
  EXPECT_EQ(s.find<obj_startgate>().record.score, 700);
  EXPECT_EQ(global.pigtotal, 0);
  EXPECT_EQ(saved.whole("Attempts", "entrance"), 5);
}

// The player stands in the middle of the picture, so a wider window moves him while the sign falls.
TEST_F(LevelRun, TheGameOverSignHitsThePlayerEvenIfTheWindowGrows) {
  enter_level();
  global.screenmode = screenmodes::FIT;
  lose_the_escape();
  s.run(20);
  s.person.window_width = 1920;
  s.run(180);
  EXPECT_EQ(view.width, 1920);
  EXPECT_EQ(s.player().state, states::gameover);
}

TEST_F(LevelRun, AnExitTakenInTheFrameOfBeingCaughtCounts) {
  enter_level();
  global.panic = true;
  auto& chaser = make<obj_zerodizaz>();
  chaser.alpha = 1;
  chaser.y = s.player().y;
  s.play("up none@rank_room");
  EXPECT_EQ(previous_room(), level);
}

TEST_F(LevelRun, AHallwayDoesNotSaveAPlayerWhoLosesInTheSameFrame) {
  enter_level();
  global.panic = true;
  make<obj_hallway>(s.player().x - 16, s.player().y - 32).targetRoom = hub;
  lose_the_escape();
  s.run(60);
  EXPECT_EQ(current_room(), "timesuproom");
}

TEST_F(LevelRun, UnderTheExtendedRulesEachParryDelaysTheChaserLess) {
  enter_level();
  auto parry = [&] {
    auto& chaser = make<obj_zerodizaz>();
    chaser.alpha = 1;
    chaser.y = s.player().y;
    global.zerodizazcooldown = 0;
    s.play("taunt");
  };
  global.quorvex = global.laps = 1;
  for (int frames : {480, 360, 180}) {
    parry();
    EXPECT_EQ(global.zerodizazcooldown, frames);
    EXPECT_FALSE(exists<obj_zerodizaz>());
    s.play("none?normal");
  }
  parry();
  EXPECT_EQ(s.find<obj_zerodizaz>().speed, -7);
  remove_pursuers();
  s.play("none?normal");
  global.quorvex = 0;
  parry();
  EXPECT_EQ(current_room(), "timesuproom");
}

TEST_F(LevelRun, AHandHoldsTheExitUpUntilThePlayerComes) {
  enter_level();
  global.panic = true;
  visit(lay("trial_2", {{"obj_doorA", 288, 32}, {"obj_exitgate", 900, 96, {{"drop", "true"}, {"drop_y", "416"}}}}));
  EXPECT_EQ(s.find<obj_exitgate>().y, 16);
  s.play("right>890 none*10 up");
  EXPECT_TRUE(exists<obj_endlevelfade>());
}

TEST_F(LevelRun, AComboThatRunsOutCostsRankPAlsoAtTheExitGate) {
  enter_level();
  visit(lay("trial_2", {{"obj_doorA", 288, 32}, {"obj_exitgate", 900, 96}}));
  make<obj_player2>(-1000, -1000);  // the second player, who is parked outside
  s.player().x = 900;
  global.combo = 5;
  global.combotime = 0.2;
  s.play("none*5");
  EXPECT_EQ(global.combo, 0);
  EXPECT_TRUE(global.combodropped);
}

// ---- Ranks and records -------------------------------------------------------------------------

TEST_F(LevelRun, PointsDecideTheRankOfALevelAndHatsThatOfAFight) {
  enter_level();
  struct {
    int score;
    const char* letter;
  } const cases[] = {{2000, "d"}, {2001, "c"}, {4000, "c"}, {8000, "b"}, {8001, "a"}, {15999, "a"}, {16000, "s"}};
  for (const auto& c : cases) {
    global.collect = c.score;
    EXPECT_EQ(result_of_run().rank, rank_number(c.letter)) << c.score;
  }
  global.srank = 0;
  EXPECT_EQ(result_of_run().rank, rank_number("d"));

  global.srank = 6;
  struct {
    int hats;
    bool hurt;
    const char* letter;
  } const fights[] = {{12, false, "p"}, {12, true, "s"}, {10, false, "s"},
                      {9, true, "a"}, {6, true, "b"}, {3, true, "d"}};
  for (const auto& fight : fights) {
    global.hats = 2;
    global.extrahats = fight.hats - 2;
    global.bossplayerhurt = fight.hurt;
    EXPECT_EQ(result_of_run(true).rank, rank_number(fight.letter)) << fight.hats;
  }
}

TEST_F(LevelRun, ALostComboCostsRankPButOneThatEndsAtTheExitDoesNot) {
  for (const bool lasts : {false, true}) {
    enter_level();
    global.collect = 16000;
    global.secretfound = 3;
    global.lap = global.treasure = global.prank_enemykilled = true;
    global.combo = 50;
    global.comboscore = 995;
    global.combotime = lasts ? 60 : 0.2;
    const double gate = s.player().x;
    s.player().x = 700;
    s.run(2).player().x = gate;
    leave_by_exit();
    EXPECT_EQ(global.rank, lasts ? "p" : "s");
    s.run(2);
    EXPECT_EQ(exists<obj_comboend>(), !lasts) << "a combo paid out at the exit should not be announced";
    s.play("none@rank_room");
    EXPECT_EQ(s.find<obj_rank>().result.score, 16000);
    back_from_rank();
  }
}

TEST_F(LevelRun, AWorseRunLowersNoRecordAndAToppinPaysOnce) {
  struct {
    int score, secrets;
    bool treasure = false, sausage = false;
    int pay = 0;
  } const runs[] = {{.score = 9000, .secrets = 4, .treasure = true, .sausage = true, .pay = 20},
                    {.score = 100, .secrets = 1}};
  for (const auto& run : runs) {
    enter_level();
    global.collect = run.score;
    global.secretfound = run.secrets;
    global.treasure = run.treasure;
    global.shroomfollow = true;
    global.sausagefollow = run.sausage;
    global.enemykilled = 7;
    global.player_damage = 2;
    leave_by_exit();
    back_from_rank();
    EXPECT_EQ(global.pigtotal_add, run.pay);
    const LevelRecord record = read_record("entrance");
    EXPECT_EQ(record.score, 9000);
    EXPECT_EQ(record.rank, rank_number("a"));
    EXPECT_EQ(saved.whole("Secret", "entrance"), 3);
    EXPECT_TRUE(record.treasure);
    EXPECT_EQ(global.pigtotal, 20);
  }
  EXPECT_EQ(saved.whole("Attempts", "entrance"), 2);
  EXPECT_EQ(saved.whole("Game", "enemies"), 14);
  EXPECT_EQ(saved.whole("Game", "damage"), 4);
}

TEST_F(LevelRun, TheRankScreenUnlocksOutfits) {
  for (const char* key : tower_levels) saved.set("LHRank", key, 2);
  enter_level();
  global.leveltosave = "pizzarush";
  global.laps = 2;
  leave_by_exit();
  s.play("none@rank_room");
  for (const auto& [outfit, won] : {std::pair{"lap", true}, {"lapp", false}, {"hellflame", true}})
    EXPECT_EQ(savesystem().ini_str_options.flag("Palettes", outfit), won) << outfit;
  savesystem().ini_str_options.erase("Palettes");
  gamesave_async_save_options();
  s.run(2);
}

TEST_F(LevelRun, ImpossibleValuesInTheSaveCountAsDefaultsAndStayThere) {
  saved = Ini(
      "[Highscore]\nentrance=\"-5\"\nruin=\"1e300\"\n[Ranks]\nentrance=\"zz\"\n[Secret]\nentrance=\"77\"\n"
      "[Toppin]\nentrance1=\"9\"\nentrance2=\"yes\"\nentrance3=\"1\"\n[LHRank]\nentrance=\"12\"\n"
      "[LHLap5]\nentrance=\"-1\"\n[w1radav]\nreduction=\"-40\"\n");
  const std::string before = saved.text();
  visit(hub);
  const LevelRecord& record = s.find<obj_startgate>().record;
  EXPECT_EQ(record.score, 0);
  EXPECT_EQ(record.rank, rank_number("d"));
  EXPECT_EQ(record.secrets, 3);
  EXPECT_EQ(record.lap_badge, 0);
  EXPECT_EQ(spare_money(), 10);
  EXPECT_GT(read_record("ruin").score, 0);
  EXPECT_EQ(read_record("ruin").rank, no_rank);
  EXPECT_EQ(saved.text(), before);
}

TEST_F(LevelRun, TheExitOfTheEntranceHallEndsOnlyTheWayOutOfTheTower) {
  const Room hall = lay("tower_entrancehall", {{"obj_doorA", 288, 32}, {"obj_exitgate", 304, 96}});
  lay("Endingroom", {{"obj_doorA", 288, 32}});
  struct {
    const char* level;
    bool exitrank;
    const char* ends_in;
  } const cases[] = {{"entrance", false, "tower_entrancehall"},
                     {"exit", false, "Endingroom"},
                     {"exit", true, "rank_room"}};
  for (const auto& c : cases) {
    visit(hall);
    s.player().state = states::normal;
    global.leveltosave = c.level;
    global.exitrank = c.exitrank;
    global.shroomfollow = true;
    global.enemykilled = 7;
    const int billed = saved.whole("Game", "enemies");
    leave_by_exit();
    s.run(250);
    EXPECT_EQ(current_room(), c.ends_in);
    EXPECT_EQ(saved.whole("Game", "enemies") - billed, c.exitrank ? 7 : 0);
    EXPECT_EQ(saved.has("Ranks", "exit"), c.exitrank);
    EXPECT_EQ(saved.whole("Highscore", "exit"), c.level == std::string("exit"));
  }
  EXPECT_FALSE(saved.has("Toppin", "exit1"));
}

TEST_F(LevelRun, TheTutorialEndsInTheEntranceHallWithoutARank) {
  lay("tower_entrancehall", {{"obj_doorA", 288, 32}});
  s.find<obj_startgate>().level = "tutorial";
  s.play("up none*75");
  ASSERT_EQ(current_room(), level) << "the tutorial should have no title card";
  s.play("none?normal");
  global.laps = 1;
  leave_by_exit();
  s.play("none@tower_entrancehall none?normal");
  EXPECT_EQ(s.player().x, 304);
  EXPECT_TRUE(saved.flag("Tutorial", "finished"));
  EXPECT_TRUE(saved.flag("Tutorial", "beans"));
  EXPECT_FALSE(saved.has("Ranks", "tutorial"));
  EXPECT_EQ(spare_money(), 0);
  EXPECT_EQ(global.leveltosave, "");
}

// ---- Faults that must not happen ---------------------------------------------------------------

TEST_F(LevelRun, AHundredRunsLeaveNothingBehindInTheTower) {
  Tracks tracks;  // long ones, so that a sound that nobody stops is still heard in the tower
  tracks.add("music_pizzatime_1 music_pillarmusic music_timesup music_rank_1 sfx_zerodizaz_moving", 12);
  auto hurry = [&](Alarm& alarm) { alarm = 1; s.run(1); };
  auto go_in = [&] {
    s.play("up");
    s.player().frame = s.player().frames() - 1;
    s.run(12);
    hurry(s.find<obj_titlecard>().alarms[0]);
    s.play("none@trial_1 none?normal");
    make<obj_pizzakinshroom>(300, 400);
    destroy(s.find<obj_hungrypillar>());
    make<obj_zerodizaz>();
  };
  std::array<std::size_t, 3> at_first{};
  destroy_all<Listener>();  // the first run would unlock something and show a card
  for (int run = 0; run < 100; ++run) {
    go_in();
    if (run % 2) {  // restart as the pause menu does
      global.levelreset = false;
      scr_playerreset();
      global.levelreset = true;
      visit(level);
      s.play("none?normal");
      ASSERT_TRUE(exists<obj_hungrypillar>());
    }
    if (run % 4 < 2) {
      leave_by_exit();
      hurry(s.find<obj_endlevelfade>().alarms[0]);
      back_from_rank();
    } else {
      lose_the_escape();
      s.play("none@tower_trial none?normal");
    }
    s.run(40);
    const std::array<std::size_t, 3> now{Instance::kind.members.size(), s.find<obj_soundlayer>().sounds().size(),
                                         obj_followcharacter::kind.members.size()};
    if (run == 0) at_first = now;
    ASSERT_EQ(now, at_first) << "instances, sounds and followers after run " << run;
  }
  EXPECT_EQ(at_first[1] + at_first[2], 0);
}

TEST_F(LevelRun, AWayToAMissingOrDamagedRoomStaysShutAndIsReportedOnce) {
  static std::vector<std::string> logged;
  set_log_listener([](std::string_view line) {
    if (line.find("crossing_a") != line.npos || line.find("nowhere") != line.npos) logged.emplace_back(line);
  });
  for (const char* target : {"nowhere", "crossing_a"})
    for (const auto& [kind, x, above_floor] : {std::tuple{"obj_startgate", 300, 144}, {"obj_bossdoor", 250, 96},
                                               {"obj_doornexthub", 250, 96}, {"obj_door", 250, 96},
                                               {"obj_hallway", 300, 32}}) {
      forget_rooms();
      set_terrain([](RoomData& room) { throw RoomError(room.room.name() + ".tmx: object 3 is damaged"); });
      saved.set("w1radav", "door", 1);
      logged.clear();
      const Put way{kind, 1.0 * x, 1.0 * above_floor, {{"targetRoom", target}}};
      visit(lay("tower_shut", {{"obj_doorA", 288, 32}, way}));
      s.play("up none up none*40");
      EXPECT_EQ(s.player().state, states::normal) << kind;
      EXPECT_EQ(global.leveltosave, "") << kind;
      EXPECT_FALSE(leaving_room()) << kind;
      EXPECT_EQ(logged.size(), 1) << kind << " to " << target;
    }

  // A change of room that was begun without a check gives the player back.
  s.player().state = states::actor;
  s.player().visible = false;
  make<obj_fadeout>();
  s.player().targetRoom = room_named("crossing_a");
  s.run(30);
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_TRUE(s.player().visible);
  set_log_listener(nullptr);
  set_game_rooms();
}

}  // namespace
