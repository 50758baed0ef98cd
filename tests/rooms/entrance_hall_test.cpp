#include "frame/savesystem.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/objects/passages/door_markers.h"
#include "tests/rooms/tower_visit.h"

TEST(EntranceHall, JumpingOffTheRoofLeadsInFromAbove) {
  TowerVisit s;
  s.enter("tower_outside", "A");
  constexpr Point roof{600, 2354};
  s.player().x = roof.x;
  s.player().y = roof.y;
  s.play("right>790 none@tower_entrancehall");
  EXPECT_EQ(s.player().state, states::backtohub);
  EXPECT_LT(s.player().y, 100);
  s.play("none?normal none*2");
  EXPECT_TRUE(s.player().touching<obj_doorC>());
}

TEST(EntranceHall, APlayerWhoFellInIsLaterBroughtBackToTheHallAndNotToTheRoomBefore) {
  TowerVisit s;
  s.player().backtohubroom = room_named("tower_outside");  // where a lost last fight ends
  s.enter("tower_entrancehall", "C");
  EXPECT_EQ(aim_at_hub(), "tower_entrancehall");
}

// The marks 5 and 6 in "LHRanks" once stood for the fifth lap, which now has marks of its own, 1 and 2.
TEST(EntranceHall, OldMarksOfTheFifthLapAreMovedUnlessThereIsABetterOne) {
  TowerVisit s;
  Ini& game = savesystem().ini_str;
  game = Ini("[LHRanks]\nruin=6\nfarm=5\nwar=4\n[LHLap5]\nfarm=2\n");  // farm's 5 would be a 1: its 2 stays
  s.enter("tower_entrancehall", "A");
  EXPECT_EQ(game.whole("LHLap5", "ruin"), 2);
  EXPECT_EQ(game.whole("LHLap5", "farm"), 2);
  EXPECT_FALSE(game.has("LHRanks", "ruin"));
  EXPECT_FALSE(game.has("LHRanks", "farm"));
  EXPECT_FALSE(game.has("LHLap5", "war"));
  EXPECT_EQ(game.whole("LHRanks", "war"), 4);
}

// Today's marks of a level, in the section "LHRank"
enum LapMark { third_lap = 1, fourth_lap, perfect_third_lap, perfect_fourth_lap };

TEST(EntranceHall, LapMarksInEveryLevelUnlockOutfits) {
  const struct {
    LapMark last_mark;  // the mark of one level; all others have a perfect fourth lap
    bool lap, lapp;     // whether the outfits of these names are won
  } cases[] = {{.last_mark = perfect_third_lap, .lap = false, .lapp = false},
               {.last_mark = fourth_lap, .lap = true, .lapp = false},
               {.last_mark = perfect_fourth_lap, .lap = true, .lapp = true}};
  for (const auto& one : cases) {
    TowerVisit s;
    savesystem().ini_str_options.erase("Palettes");
    for (const char* level : tower_levels) savesystem().ini_str.set("LHRank", level, perfect_fourth_lap);
    savesystem().ini_str.set("LHRank", "war", one.last_mark);
    s.enter("tower_entrancehall", "A");
    EXPECT_EQ(savesystem().ini_str_options.flag("Palettes", "lap"), one.lap) << one.last_mark;
    EXPECT_EQ(savesystem().ini_str_options.flag("Palettes", "lapp"), one.lapp) << one.last_mark;
  }
}

TEST(EntranceHall, EveryVisitSavesTheOutfitsOfTheLaps) {
  TowerVisit s;
  for (const char* level : tower_levels) savesystem().ini_str.set("LHRank", level, fourth_lap);
  savesystem().ini_str_options.erase("Palettes");
  for (const char* visit : {"first", "second"}) {
    go_to_room(room_named("tower_entrancehall"));
    change_room_now();
    EXPECT_TRUE(savesystem().saveoptions) << visit << " visit";
    savesystem().saveoptions = false;  // requested only: nothing is written in this test
  }
}

TEST(EntranceHall, ALapIsOfferedOnlyInARankedEscapeWithoutFollowers) {
  TowerVisit s;
  s.begin_escape();
  s.enter("tower_entrancehall", "A");
  EXPECT_FALSE(exists<obj_lapportal>());
  global.exitrank = true;
  s.enter("tower_entrancehall", "A");
  EXPECT_EQ(s.find<obj_lapportal>().targetRoom, "tower_finalhallway");
  make<obj_exitfollower>();
  s.enter("tower_entrancehall", "A");
  EXPECT_FALSE(exists<obj_lapportal>());
}
