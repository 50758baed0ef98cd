// A check of the farm that its played runs (rooms/farm/) do not make

#include "level/objects/toys/cow.h"
#include "tests/stage.h"

namespace {

// The way of the played runs: a hen, a slap for each cow, and a run with the herd behind.
constexpr const char* stampede =
    "right?duva right*20 right+slap right>560 right+slap right>750 right+slap right>940 right+slap "  // down the steps
    "right_560 right+slap right_720 right+slap right_880 right+slap right_1040 right+slap "           // down the shaft
    "right>2490 right+jump*20 right>4210 right+jump*20 right right+jump*20 right>5000";               // over the spikes

TEST(Farm, TheStampedeStaysInThePictureAroundThePlayer) {
  Stage s(room_named("farm_9"));
  constexpr int all_cows_run = 2000;  // the player's x at which the last cow has joined the herd
  constexpr int well_behind = 80;     // pixels
  int fewest_in_view = 99;
  bool is_chased = false;
  s.play(stampede, [&](const obj_player1& player) {
    int seen = 0;
    for (const auto& cow : all<obj_cow>()) {
      if (cow.state != cow.runs || std::abs(cow.x - player.x) > screen_width / 2) continue;
      ++seen;
      is_chased |= cow.x < player.x - well_behind;
    }
    if (player.x > all_cows_run) fewest_in_view = std::min(fewest_in_view, seen);
  });
  EXPECT_GE(fewest_in_view, 4) << "cows in the picture";
  EXPECT_TRUE(is_chased) << "the herd should run behind the player";
}

}  // namespace
