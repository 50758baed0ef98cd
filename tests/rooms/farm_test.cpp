// A check of the farm that its played runs (rooms/farm/) do not make

#include "level/objects/toys/cow.h"
#include "tests/stage.h"

namespace {

TEST(Farm, TheStampedeStaysInThePictureAroundThePlayer) {
  Stage s(room_named("farm_9"));
  int fewest_in_view = 99;
  bool chased = false;
  s.play("right?duva right*20 right+slap right>560 right+slap right>750 right+slap right>940 right+slap right_560 "
         "right+slap right_720 right+slap right_880 right+slap right_1040 right+slap right>2490 right+jump*20 "
         "right>4210 right+jump*20 right right+jump*20 right>5000",
         [&](const obj_player1& player) {
           int seen = 0;
           for (const auto& cow : all<obj_cow>()) {
             if (cow.state != cow.runs || std::abs(cow.x - player.x) > 480) continue;
             ++seen;
             chased |= cow.x < player.x - 80;
           }
           if (player.x > 2000) fewest_in_view = std::min(fewest_in_view, seen);
         });
  EXPECT_GE(fewest_in_view, 4);
  EXPECT_TRUE(chased);
}

}  // namespace
