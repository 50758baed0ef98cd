#include "transformations/bubble.h"

#include "global.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"
#include "transformations/rocket.h"

namespace {

TEST_F(InAHall, ABubbleIsSquashedByACeilingAndBouncesOffAWall) {
  give(s, "bubble");
  s.play("none^60");
  for (int i = 0; i < 9 && player.vsp <= 0; ++i) s.run(1);
  EXPECT_EQ(s.find<obj_antigravbubble>().sprite, spr_antigrav_bubblesquish);
  s.play("left<56 none*2");
  EXPECT_GT(player.hsp, 4) << "most of the speed should be left";
}

TEST_F(InAHall, ABubbleStationEndsARocketsFlightUnlessALapHasSwitchedItOff) {
  global.laps = 2;     // the third lap
  global.quorvex = 1;  // with the rules of extended laps
  give(s, "rocket");
  auto& dead = make<obj_antigrav>(player.x + 100, player.y);
  dead.DisableGravBubbleLap = true;
  dead.room_start();
  make<obj_antigrav>(player.x + 400, player.y);
  s.play("none?antigrav");
  EXPECT_GT(player.x, dead.x + 200);
  EXPECT_TRUE(exists<obj_rocketdead>());
  s.run(90);
  EXPECT_FALSE(exists<obj_rocketdead>());
}

}  // namespace
