// The dragon of cheese, in its practice room.

#include "enemies/roster/set_pieces/dragon.h"
#include "level/cycle/finds/treasures.h"
#include "tests/enemies/roster/meeting.h"

namespace {

TEST(Dragon, BreathesTwoFlamesAndShakesDownFiveBalls) {
  Meeting s(room_named("foes_dragon"));
  constexpr int between_flames = 30;  // frames
  s.run_until([] { return exists<obj_cheesedragonflames>(); });
  EXPECT_EQ(s.run_until([] { return count<obj_cheesedragonflames>() == 2; }), between_flames);
  s.run_until([&] { return s.player.state == states::fireass; });
  s.stage.find<obj_cheesedragon>().stomps_next = true;
  s.run_until([] { return count<obj_bowlingball>() == 5; });
  s.run_until([&] { return s.player.state == states::stunned; });
}

TEST(Dragon, DiesOfJunkAndLeavesItsKey) {
  Meeting s(room_named("foes_dragon"));
  s.stage.play("right>150 right+slap*10").play("right>520 none*5 slap*2 none");  // takes the junk, and throws it
  s.run_until([] { return exists<obj_giantkey>(); }, 120);
  restart_room();
  s.stage.run(3);
  EXPECT_TRUE(exists<obj_giantkey>());
  EXPECT_FALSE(exists<obj_cheesedragon>());
}

}  // namespace
