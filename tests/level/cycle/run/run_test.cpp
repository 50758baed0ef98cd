#include "level/cycle/run/run.h"

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/money.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/titlecard.h"
#include "rooms/rooms.h"
#include "sound/layer.h"
#include "tests/level/cycle/small_tower.h"
#include "tests/tracks.h"

namespace {

struct LevelRun : testing::Test, SmallTower {
  void run_through_pillar() { s.play("right+attack>1480"); }  // the pillar is at 1504
};

TEST_F(LevelRun, LeadsFromTheGateToPillarExitAndRankAndBackWithMoney) {
  const double at_gate = s.player().x;
  enter_level();
  EXPECT_EQ(global.leveltosave, "entrance");
  EXPECT_FALSE(exists<obj_pigtotal>());
  s.play("up none*5");
  EXPECT_FALSE(exists<obj_endlevelfade>()) << "the exit should be shut until the escape";

  global.collect = 9000;
  global.cheesefollow = true;
  global.treasure = true;
  run_through_pillar();
  EXPECT_TRUE(global.panic);
  EXPECT_EQ(s.player().state, states::mach3) << "the pillar should not stop a runner";
  s.play("left+attack<700 left<330 none*30 up none");  // back to the exit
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
  constexpr int worth_of_a_toppin = 10;
  EXPECT_EQ(global.pigtotal, worth_of_a_toppin);
  EXPECT_EQ(global.pigtotal_add, worth_of_a_toppin);
  s.run(60);
  EXPECT_EQ(global.pigtotal_add, 0);
}

TEST_F(LevelRun, AtFullSpeedTheExitTakesAPressOfUpButNotAHeldKey) {
  enter_level();
  run_through_pillar();
  const struct {
    const char* what;
    int from;  // the x from which the key is held
    bool ends;
  } cases[] = {{.what = "held since before the exit", .from = 450, .ends = false},
               {.what = "pressed at the exit", .from = 380, .ends = true}};
  for (const auto& c : cases) {
    s.play(concat("right>1300 left+attack<", c.from, " left+up+attack*80 none*60"));
    EXPECT_EQ(saved.has("Ranks", "entrance"), c.ends) << c.what;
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
  global.comboscore = 60;
  global.collect = 60;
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

TEST_F(LevelRun, TheExitOfTheEntranceHallEndsOnlyTheWayOutOfTheTower) {
  const Room hall = lay("tower_entrancehall", {{"obj_doorA", 288, 32}, {"obj_exitgate", 304, 96}});
  lay("Endingroom", {{"obj_doorA", 288, 32}});
  const struct {
    std::string level;
    bool exitrank;  // the way out of the tower ends with a rank
    const char* ends_in;
  } cases[] = {{.level = "entrance", .exitrank = false, .ends_in = "tower_entrancehall"},
               {.level = "exit", .exitrank = false, .ends_in = "Endingroom"},
               {.level = "exit", .exitrank = true, .ends_in = "rank_room"}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.ends_in);
    visit(hall);
    s.player().state = states::normal;
    global.leveltosave = c.level;
    global.exitrank = c.exitrank;
    global.shroomfollow = true;
    global.enemykilled = 7;
    const int killed_before = saved.whole("Game", "enemies");
    leave_by_exit();
    s.run(250);
    EXPECT_EQ(current_room(), c.ends_in);
    EXPECT_EQ(saved.whole("Game", "enemies") - killed_before, c.exitrank ? 7 : 0);
    EXPECT_EQ(saved.has("Ranks", "exit"), c.exitrank);
    const int least_score = 1;  // even without points, the score says that the player has been out
    EXPECT_EQ(saved.whole("Highscore", "exit"), c.level == "exit" ? least_score : 0);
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
  EXPECT_EQ(s.player().x, s.find<obj_doorA>().x + 16);
  EXPECT_TRUE(saved.flag("Tutorial", "finished"));
  EXPECT_TRUE(saved.flag("Tutorial", "beans"));
  EXPECT_FALSE(saved.has("Ranks", "tutorial"));
  EXPECT_EQ(spare_money(), 0);
  EXPECT_EQ(global.leveltosave, "");
}

// ---- Faults that must not happen ---------------------------------------------------------------

struct ManyRuns : LevelRun {
  Tracks tracks;  // long ones, so that a sound that nobody stops is still heard in the tower
  ManyRuns() {
    tracks.add("music_pizzatime_1 music_pillarmusic music_timesup music_rank_1 sfx_zerodizaz_moving", 12);
    destroy_all<Listener>();  // the first run would unlock something and show a card
  }

  // Lets an alarm run out at once, as a hundred runs would take long.
  void hurry(Alarm& alarm) {
    alarm = 1;
    s.run(1);
  }
  void go_in() {
    s.play("up");
    s.player().frame = s.player().frames() - 1;
    s.run(12);
    hurry(s.find<obj_titlecard>().alarms[0]);
    s.play("none@trial_1 none?normal");
    make<obj_pizzakinshroom>(300, 400);
    destroy(s.find<obj_hungrypillar>());
    make<obj_zerodizaz>();
  }
  void restart() {  // as the pause menu does
    global.levelreset = false;
    scr_playerreset();
    global.levelreset = true;
    visit(level);
    s.play("none?normal");
    ASSERT_TRUE(exists<obj_hungrypillar>());
  }
  void finish() {
    leave_by_exit();
    hurry(s.find<obj_endlevelfade>().alarms[0]);
    back_from_rank();
  }
  void lose() {
    lose_the_escape();
    s.play("none@tower_trial none?normal");
  }
};

TEST_F(ManyRuns, LeaveNothingBehindInTheTower) {
  const struct {
    const char* what;
    bool restarts, loses;
  } ways[] = {{.what = "finished", .restarts = false, .loses = false},
              {.what = "restarted and finished", .restarts = true, .loses = false},
              {.what = "lost", .restarts = false, .loses = true},
              {.what = "restarted and lost", .restarts = true, .loses = true}};
  std::size_t instances_at_first = 0;
  for (int run = 0; run < 100; ++run) {
    const auto& way = ways[run % std::size(ways)];
    SCOPED_TRACE(concat("run ", run, ", ", way.what));
    go_in();
    if (way.restarts) restart();
    if (way.loses) lose();
    else finish();
    s.run(40);
    const std::size_t instances = Instance::kind.members.size();
    if (run == 0) instances_at_first = instances;
    ASSERT_EQ(instances, instances_at_first);
    ASSERT_EQ(s.find<obj_soundlayer>().sounds().size(), 0);
    ASSERT_EQ(obj_followcharacter::kind.members.size(), 0);
  }
}

struct BrokenWays : LevelRun {
  static inline std::vector<std::string> logged;  // complaints about the rooms to which the ways lead
  BrokenWays() {
    set_log_listener([](std::string_view line) {
      if (line.find("crossing_a") != line.npos || line.find("nowhere") != line.npos) logged.emplace_back(line);
    });
    damage_all_rooms();
  }
  ~BrokenWays() override {
    set_log_listener(nullptr);
    set_game_rooms();
  }
  static void damage_all_rooms() {
    forget_rooms();
    set_terrain([](RoomData& room) { throw RoomError(room.room.name() + ".tmx: object 3 is damaged"); });
    logged.clear();
  }
};

TEST_F(BrokenWays, StayShutAndAreReportedOnce) {
  const Put ways[] = {{"obj_startgate", 300, 144}, {"obj_bossdoor", 250, 96}, {"obj_doornexthub", 250, 96},
                      {"obj_door", 250, 96},       {"obj_hallway", 300, 32}};
  saved.set("w1radav", "door", 1);
  for (const char* target : {"nowhere", "crossing_a"})
    for (Put way : ways) {
      SCOPED_TRACE(concat(way.kind, " to ", target));
      damage_all_rooms();
      way.fields = {{"targetRoom", target}};
      visit(lay("tower_shut", {{"obj_doorA", 288, 32}, way}));
      s.play("up none up none*40");
      EXPECT_EQ(s.player().state, states::normal);
      EXPECT_EQ(global.leveltosave, "");
      EXPECT_FALSE(leaving_room());
      EXPECT_EQ(logged.size(), 1);
    }
}

TEST_F(BrokenWays, GiveThePlayerBackIfTheRoomCannotBeChanged) {
  s.player().state = states::actor;
  s.player().visible = false;
  s.player().targetRoom = room_named("crossing_a");
  make<obj_fadeout>();
  s.run(30);
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_TRUE(s.player().visible);
}

}  // namespace
