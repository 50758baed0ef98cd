#include "player/core/player.h"
#include "tests/one_game.h"

#include <span>

#include "level/cycle/hub/money.h"

namespace {

TEST_F(OneGame, WithPerfectRunsGivesAHundredPercent) {
  put(0, "[Game]\nbeaten=1\n");  // sets a flag outside all slots
  ASSERT_NO_FATAL_FAILURE(play_to_the_verdict());
  begin_day();
  EXPECT_EQ(global.game_judgement[0], "holyshit");
  EXPECT_TRUE(savesystem().ini_str.flag("Game", "dara")) << "the mill should stand";
  for (const char* suit : {"kova", "money", "blood", "tv", "golden", "pizza", "pp", "dara", "war"})
    EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", suit)) << suit;

  ride_to_floor(5);  // the way out of the tower once more, for its rank
  play(to_the_last_seller);
  play("none*20 up@tower_zerodizazhall none?normal right>1866 none*15 up?ladder up?normal right>2090");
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
  EXPECT_EQ(global.game_judgement[0], global.file_minutes < 120 ? "quick" : "notbad");
  EXPECT_FALSE(savesystem().ini_str.flag("Game", "dara"));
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
    const bool hidden = seen == "spr_boxxedpep_spin";
    if (!seen.starts_with("spr_playerN_") && !hidden) strangers.insert(concat(seen, " in ", current_room()));
  }
};
DEFINE_KIND(Mirror)

TEST_F(OneGame, ThePranksterFinishesTheShortestLevelOfEachFloor) {
  const char* shortest[] = {"entrance", "saloon", "minigolf", "industrial", "war"};
  hurries_through = {std::begin(shortest), std::end(shortest)};
  std::string lifts;
  for (int floor = 1; floor <= 4; ++floor) lifts += concat("[w", floor, "radav]\nbosskey=1\ndoor=1\n");
  put(1, concat("[Tutorial]\nfinished=1\n", lifts));
  files::write(files::save_folder() / "mods.ini", "[CONFIG]\ncharacterselect=1\n");
  for (int number = 1; number <= 5; ++number) {
    begin_day();
    make<Mirror>();
    for_good.insert("Mirror");
    ride_to_floor(number);
    const std::span<const Outing> outings = number < 5 ? std::span(floors[number - 1].outings) : under_the_roof;
    for (const Outing& outing : outings) {
      if (outing.level != std::string(shortest[number - 1])) {
        play(outing.way);
        continue;
      }
      ASSERT_NO_FATAL_FAILURE(play_level(outing));
      break;
    }
    end_program();
  }
  EXPECT_EQ(Mirror::strangers, std::set<std::string>{});
}

}  // namespace
