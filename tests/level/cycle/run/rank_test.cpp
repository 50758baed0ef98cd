#include "level/cycle/run/rank.h"

#include "frame/progress.h"
#include "input/bindings.h"
#include "input/touch.h"
#include "level/cycle/run/rank_screen.h"
#include "presentation/hud/popups.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct Ranks : testing::Test, SmallTower {};

TEST_F(Ranks, OfLevelsFollowFromPoints) {
  enter_level();  // an S takes 16000 points; A, B and C take more than 8000, 4000 and 2000
  const struct {
    int score;
    const char* letter;
  } cases[] = {{2000, "d"}, {2001, "c"}, {4000, "c"}, {8000, "b"}, {8001, "a"}, {15999, "a"}, {16000, "s"}};
  for (const auto& c : cases) {
    global.collect = c.score;
    EXPECT_EQ(result_of_run().rank, rank_number(c.letter)) << c.score;
  }
  global.srank = 0;
  EXPECT_EQ(result_of_run().rank, rank_number("d")) << "without thresholds there should be no better rank";
}

TEST_F(Ranks, OfFightsFollowFromHats) {
  enter_level();
  global.srank = 6;  // hats that can be won, besides the six at the start
  const struct {
    int hats;
    bool hurt;
    const char* letter;
  } fights[] = {{.hats = 12, .hurt = false, .letter = "p"}, {.hats = 12, .hurt = true, .letter = "s"},
                {.hats = 10, .hurt = false, .letter = "s"}, {.hats = 9, .hurt = true, .letter = "a"},
                {.hats = 6, .hurt = true, .letter = "b"},   {.hats = 3, .hurt = true, .letter = "d"}};
  for (const auto& fight : fights) {
    global.hats = 2;  // those left and those found count alike
    global.extrahats = fight.hats - 2;
    global.bossplayerhurt = fight.hurt;
    EXPECT_EQ(result_of_run(true).rank, rank_number(fight.letter)) << fight.hats << " hats";
  }
}

struct Combos : Ranks {
  static constexpr double about_to_end = 0.2;

  // Leaves the level with all that rank P asks for. Two frames earlier, the combo has this time left.
  void leave_with_combo(double time) {
    enter_level();
    global.collect = 16000;
    global.secretfound = 3;
    global.lap = global.treasure = global.prank_enemykilled = true;
    global.combo = 50;
    global.comboscore = 995;
    global.combotime = time;
    s.run(2);
    leave_by_exit();
    s.run(2);
  }
};

TEST_F(Combos, ALostOneCostsRankP) {
  leave_with_combo(about_to_end);
  EXPECT_EQ(global.rank, "s");
  EXPECT_TRUE(exists<obj_comboend>());
}

TEST_F(Combos, OneThatEndsAtTheExitCostsNothing) {
  leave_with_combo(full_combotime);
  EXPECT_EQ(global.rank, "p");
  EXPECT_FALSE(exists<obj_comboend>()) << "a combo paid out at the exit should not be announced";
  s.play("none@rank_room");
  EXPECT_EQ(s.find<obj_rank>().result.score, 16000) << "its points should count only once";
}

TEST_F(Combos, OneThatRunsOutCostsRankPAlsoAtTheExitGate) {
  enter_level();
  visit(lay("trial_2", {door_a, {"obj_exitgate", 900, 96}}));
  make<obj_player2>(-1000, -1000);  // the second player, who is parked outside
  s.player().x = 900;
  global.combo = 5;
  global.combotime = about_to_end;
  s.play("none*5");
  EXPECT_EQ(global.combo, 0);
  EXPECT_TRUE(global.combodropped);
}

// The prompt ends at the right edge of the screen. Another key may only change it farther left.
TEST_F(Ranks, TheirScreenHasRoomForALongNameOfTheKeyThatLeadsOn) {
  enter_level();
  leave_by_exit();
  s.play("none@rank_room none*5 jump none");  // the press shows all at once
  const draw::Pixels usual = s.picture();
  qfn_input_get(bind::player_jump).actions = {{.value = key::print}};
  const draw::Pixels with_long_name = s.picture();
  scr_initinput(Ini());
  int last_change = 0;
  for (int y = 0; y < usual.height; ++y)
    for (int x = 0; x < usual.width; ++x)
      if (usual.at(x, y) != with_long_name.at(x, y)) last_change = std::max(last_change, x);
  constexpr int end_of_prompt = 930;
  EXPECT_GT(last_change, 0);
  EXPECT_LT(last_change, end_of_prompt);
}

// A finger finds only the pause button there. The prompt looks the same in all skins, as that button does.
TEST_F(Ranks, TheirScreenNamesAButtonThatAFingerFinds) {
  enter_level();
  leave_by_exit();
  s.play("none@rank_room none*5 jump none touch:480,270 none");
  const draw::Pixels usual = s.picture();
  s.find<obj_touch>().skinselect = obj_touch::last_skin;
  EXPECT_TRUE(s.picture().rows == usual.rows);
}

TEST_F(Ranks, TheirScreenUnlocksOutfits) {
  for (const char* key : tower_levels) saved.set("LHRank", key, 2);  // a fourth lap in each, without rank P
  enter_level();
  global.leveltosave = "pizzarush";
  global.laps = 2;
  leave_by_exit();
  s.play("none@rank_room");
  // "lap" is for all fourth laps, "lapp" for the same with rank P, and "hellflame" for three rounds of the rush.
  for (const auto& [outfit, won] : {std::pair{"lap", true}, {"lapp", false}, {"hellflame", true}})
    EXPECT_EQ(savesystem().ini_str_options.flag("Palettes", outfit), won) << outfit;
}

}  // namespace
