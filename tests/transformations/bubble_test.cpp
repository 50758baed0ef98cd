#include "transformations/bubble.h"

#include "global.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"
#include "transformations/rocket.h"

namespace {

TEST_F(InAHall, ABubbleIsSquashedByACeilingAndBouncesOffAWall) {
  give(s, "bubble");
  s.play("none^60");  // until the bubble is near the ceiling
  for (int frame = 0; frame < 9 && player.vsp <= 0; ++frame) s.run(1);  // until the ceiling throws it back down
  EXPECT_EQ(s.find<obj_antigravbubble>().sprite, spr_antigrav_bubblesquish);
  s.play("left<56 none*2");  // into the wall on the left
  EXPECT_GT(player.hsp, 4) << "most of the speed should be left";
}

TEST_F(InAHall, ABubbleStationEndsARocketsFlightUnlessALapHasSwitchedItOff) {
  constexpr int third_lap = 2, extended_rules = 1;  // only these rules switch stations off
  global.laps = third_lap;
  global.quorvex = extended_rules;
  give(s, "rocket");
  auto& switched_off = make<obj_antigrav>(player.x + 100, player.y);
  switched_off.DisableGravBubbleLap = true;
  switched_off.room_start();  // the station looks at the lap when its room begins
  make<obj_antigrav>(player.x + 400, player.y);
  s.play("none?antigrav");
  EXPECT_GT(player.x, switched_off.x + 200);
  EXPECT_TRUE(exists<obj_rocketdead>());
  s.run(90);
  EXPECT_FALSE(exists<obj_rocketdead>());
}

}  // namespace
