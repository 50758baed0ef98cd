// Levels of every floor, played by the prankster.

#include "frame/utilities.h"
#include "player/core/player.h"
#include "tests/one_game.h"

namespace {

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
    const bool is_prankster = seen.starts_with("spr_playerN_");
    const bool is_hidden = seen == "spr_boxxedpep_spin";  // in a box that looks the same for everybody
    if (!is_prankster && !is_hidden) strangers.insert(concat(seen, " in ", current_room()));
  }
};
DEFINE_KIND(Mirror)

// A save in which the lifts of all floors run, and in which a mod lets the player choose the prankster
void save_with_open_lifts() {
  std::string lifts;
  for (int floor = 1; floor <= 4; ++floor) lifts += concat("[w", floor, "radav]\nbosskey=1\ndoor=1\n");
  constexpr int slot = 1;
  Sitting::put(slot, concat("[Tutorial]\nfinished=1\n", lifts));
  files::write(files::save_folder() / "mods.ini", "[CONFIG]\ncharacterselect=1\n");
}

// Walks from gate to gate of a floor until it comes to this level, and plays that.
void play_only(OneGame& game, const std::string& level, int floor) {
  for (const Outing& outing : outings_of_floor(floor)) {
    if (outing.level == level) return game.play_level(outing);
    game.play(outing.way);
  }
  FAIL() << "floor " << floor << " has no gate to " << level;
}

TEST_F(OneGame, ThePranksterFinishesTheShortestLevelOfEachFloor) {
  save_with_open_lifts();
  for (int floor = 0; const char* shortest : {"entrance", "saloon", "minigolf", "industrial", "war"}) {
    ++floor;
    hurries_through = {shortest};
    begin_day();
    make<Mirror>();
    kinds_that_stay.insert("Mirror");  // so that it does not count as left behind by a level
    ride_to_floor(floor);
    play_only(*this, shortest, floor);
    end_program();
  }
  EXPECT_EQ(Mirror::strangers, std::set<std::string>{});
}

}  // namespace
