#include "tests/one_game.h"

#include "level/cycle/hub/money.h"
#include "tools/rooms/runs.h"

namespace {

// The pillar comes back to life if the game is finished with every treasure.
bool pillar_lives() { return savesystem().ini_str.flag("Game", "dara"); }

TEST_F(OneGame, WithPerfectRunsGivesAHundredPercent) {
  constexpr int options = 0;  // the slots are 1 to 3
  put(options, "[Game]\nbeaten=1\n");  // the game was finished once before: only a second ending gives the suit "pp"
  ASSERT_NO_FATAL_FAILURE(play_to_the_verdict());
  begin_day();
  EXPECT_EQ(global.game_judgement[0], "holyshit");
  EXPECT_TRUE(pillar_lives());
  for (const char* suit : {"kova", "money", "blood", "tv", "golden", "pizza", "pp", "dara", "war"})
    EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", suit)) << suit;

  // The way out of the tower once more, for its rank
  ride_to_floor(5);
  walk_to_the_last_seller();
  const char* const to_its_gate =  // from the seller through the hall behind his gate, and up the ladder there
      "none*20 up@tower_zerodizazhall none?normal right>1866 none*15 up?ladder up?normal right>2090";
  play(to_its_gate);
  const PlayedRun tour = run_named("exit", "fast");
  EXPECT_EQ(misses(tour, play_run_from_gate(tour)), std::vector<std::string>{});
  ASSERT_NO_FATAL_FAILURE(leave_rank_screen());
  end_program();
  begin_day();
  EXPECT_EQ(global.percentage_1, 100);
}

TEST_F(OneGame, CanBeFinishedWithJustEnoughMoneyForTheDoors) {
  // Their fast runs leave out toppins, and with them all money that no door costs.
  hurries_through = {"entrance", "saloon", "forest", "plage"};
  ASSERT_NO_FATAL_FAILURE(play_to_the_verdict());
  begin_day();
  EXPECT_EQ(spare_money(), 0);
  EXPECT_EQ(global.game_judgement[0], "quick") << "after " << global.file_minutes << " minutes";
  EXPECT_FALSE(pillar_lives());
}

}  // namespace
