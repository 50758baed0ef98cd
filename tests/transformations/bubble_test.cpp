#include "transformations/bubble.h"

#include "global.h"
#include "sprites.h"
#include "tests/transformations/in_a_hall.h"
#include "transformations/rides/rocket.h"

namespace {

TEST_F(InAHall, ABubbleIsSquashedByACeilingAndBouncesOffAWall) {
  give(s, "bubble");
  s.play("none^60 none_80");  // up to the ceiling, which throws the bubble back down
  EXPECT_EQ(s.find<obj_antigravbubble>().sprite, spr_antigrav_bubblesquish);
  s.play("left<56 none*2");  // into the wall on the left
  EXPECT_GT(player.hsp, 4) << "most of the speed should be left";
}

TEST_F(InAHall, ABubbleStationEndsARocketsFlightUnlessALapHasSwitchedItOff) {
  global.laps = 2;     // the third lap
  global.quorvex = 1;  // the extended lap rules: only they switch stations off
  give(s, "rocket");
  auto& switched_off = make<obj_antigrav>(player.x + 100, player.y);
  switched_off.DisableGravBubbleLap = true;
  switched_off.room_start();  // the station looks at the lap when its room begins
  make<obj_antigrav>(player.x + 400, player.y);  // a second one, which works
  s.play("none?antigrav");
  EXPECT_GT(player.x, switched_off.x + 200) << "the station that is switched off should let the rocket pass";
  EXPECT_TRUE(exists<obj_rocketdead>()) << "the rocket should fall off the player";
  s.run(90);
  EXPECT_FALSE(exists<obj_rocketdead>()) << "the rocket should have exploded on the floor";
}

}  // namespace
