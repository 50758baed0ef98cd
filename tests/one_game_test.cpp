#include "tests/one_game.h"

#include "frame/utilities.h"
#include "level/cycle/hub/money.h"
#include "player/core/player.h"
#include "tools/rooms/runs.h"

namespace {

// The pepper mill comes back to life if the game is finished with every treasure.
bool mill_lives() { return savesystem().ini_str.flag("Game", "dara"); }

TEST_F(OneGame, WithPerfectRunsGivesAHundredPercent) {
  put(0, "[Game]\nbeaten=1\n");  // the game was finished once before: only a second ending gives the suit "pp"
  ASSERT_NO_FATAL_FAILURE(play_to_the_verdict());
  begin_day();
  EXPECT_EQ(global.game_judgement[0], "holyshit");
  EXPECT_TRUE(mill_lives());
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
  hurries_through = {"entrance", "medieval", "forest", "minigolf"};
  ASSERT_NO_FATAL_FAILURE(play_to_the_verdict());
  begin_day();
  EXPECT_EQ(spare_money(), 0);
  EXPECT_EQ(global.game_judgement[0], "quick") << "after " << global.file_minutes << " minutes";
  EXPECT_FALSE(mill_lives());
}

// Collects every picture other than the prankster's that is shown in his place
struct Mirror : Instance {
  KIND(Mirror, Instance)
  static inline std::set<std::string> strangers;
  Mirror() {
    persistent = true;
    visible = false;
  }
  void end_step() override {
    const auto* player = first<obj_player1>();
    if (!player || !player->visible) return;
    const std::string_view seen = player->likeness(player->sprite)->name;
    const bool is_in_a_box = seen == "spr_boxxedpep_spin";  // which hides him, whoever he is
    if (!seen.starts_with("spr_playerN_") && !is_in_a_box) strangers.insert(concat(seen, " in ", current_room()));
  }
};
DEFINE_KIND(Mirror)

// A save in which the lifts of all floors run, and in which a mod lets the player choose the prankster
void save_with_open_lifts() {
  std::string lifts;
  for (int floor = 1; floor <= 4; ++floor) lifts += concat("[w", floor, "radav]\nbosskey=1\ndoor=1\n");
  Sitting::put(1, concat("[Tutorial]\nfinished=1\n", lifts));
  files::write(files::save_folder() / "mods.ini", "[CONFIG]\ncharacterselect=1\n");
}

// Walks from gate to gate of a floor until it comes to this level, and plays that.
void play_only(OneGame& game, const std::string& level, int floor) {
  for (const Outing& outing : outings_of_floor(floor)) {
    if (outing.level == level) return game.play_level(outing);
    game.play(outing.way);
  }
}

TEST_F(OneGame, ThePranksterFinishesTheShortestLevelOfEachFloor) {
  const std::string shortest[] = {"entrance", "saloon", "minigolf", "industrial", "war"};
  hurries_through = {std::begin(shortest), std::end(shortest)};
  save_with_open_lifts();
  for (int floor = 1; floor <= 5; ++floor) {
    begin_day();
    make<Mirror>();
    for_good.insert("Mirror");  // so that it does not count as left behind by a level
    ride_to_floor(floor);
    ASSERT_NO_FATAL_FAILURE(play_only(*this, shortest[floor - 1], floor));
    end_program();
  }
  EXPECT_EQ(Mirror::strangers, std::set<std::string>{});
}

}  // namespace
