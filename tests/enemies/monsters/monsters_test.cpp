// What each monster does in the practice room "monsters"

#include "enemies/monsters/alert.h"
#include "enemies/monsters/jumpscare.h"
#include "level/objects/blocks/monster_ground.h"
#include "sprites.h"
#include "tests/enemies/monsters/monsters_room.h"

namespace {

// Places in the practice room "monsters"
constexpr int left_of_blob = 1040, wall = 1600, before_slope = 1900, behind_slope = 2050, right_end = 2240;  // x
constexpr int ceiling = 96, hill = 370;  // y; the hill is behind the slope

// Follows the blob through its phases: it turns upside down, reaches the ceiling, and gets a
// positive `grav` when it lets go. After the catch it has to be upright again, with its gravity
// still downward.
TEST(Monsters, TheBlobCrawlsAlongTheCeilingAndDropsOnThePlayer) {
  AloneWith<obj_blobmonster> s;
  auto& blob = s.monster;
  auto is_upright = [&] { return blob.ys > 0; };
  s.player().x = left_of_blob;
  scr_monster_activate(s.player());
  run_until(s, [&] { return !is_upright(); });
  EXPECT_EQ(blob.box().top, ceiling);
  run_until(s, [&] { return blob.grav > 0; });
  constexpr double drops_within = 200, pace = 8;  // pixels, and pixels a frame
  const double beside_player = blob.x - s.player().x;
  EXPECT_LE(beside_player, drops_within);
  // The frame before, the blob was still more than 200 pixels away, and it moves 8 a frame. A drop
  // at the first chance therefore happens between 192 and 200 pixels from the player.
  EXPECT_GE(beside_player, drops_within - pace) << "the blob should drop as soon as it can";
  s.play("none?actor");
  EXPECT_EQ(s.find<obj_jumpscare>().monsterid, obj_monster::blob);
  EXPECT_GT(blob.grav, 0);
  EXPECT_TRUE(is_upright());
}

// The player is put beyond both obstacles, so the robot keeps heading right. At the wall its right
// edge has to stay below 1600 while its x is above 1560, which shows that it got there and
// stopped.
TEST(Monsters, AWallStopsTheRobotButASlopeDoesNot) {
  AloneWith<obj_robotmonster> s;
  auto& robot = s.monster;
  s.player().x = right_end;
  s.player().y = hill;
  robot.state = states::monsterchase;
  s.run(70);  // long enough to reach the wall
  EXPECT_EQ(robot.sprite, spr_robotmonster_idle);
  EXPECT_GT(robot.x, wall - 40);
  EXPECT_LT(robot.box().right, wall);
  // Sets the robot down past the wall, since it cannot get by on its own. It then has 25 frames
  // for more than 150 pixels and has to end at the height of the hill.
  robot.x = before_slope;
  s.run(25);  // over the slope
  EXPECT_GT(robot.x, behind_slope);
  EXPECT_EQ(robot.y, hill);
}

// The sausage faces left while the player is 480 pixels to its right, so it has to turn. Frame 40
// is the moment at which its speed passes through zero, after it has slid more than 60 pixels the
// wrong way.
TEST(Monsters, TheSausageSkidsWhenItTurns) {
  AloneWith<obj_hillbillymonster> s;
  auto& sausage = s.monster;
  sausage.scale_x = -1;
  s.player().x = sausage.x + 480;
  sausage.state = states::monsterchase;
  s.run(40);  // as long as the sausage skids
  EXPECT_NEAR(sausage.movespeed, 0, 1e-9) << "the sausage should be about to come back";
  EXPECT_LT(sausage.x, sausage.start_x - 60);
}

TEST(Monsters, AShotKillsAMonsterAndCountsInTheCombo) {
  AloneWith<obj_robotmonster> s;
  s.play("left<130 slap none*60");  // takes the shotgun
  ASSERT_TRUE(s.player().shotgunAnim);
  // Moves the player to the left of the robot; the two frames of walking right then turn him
  // towards it before he shoots.
  s.player().x = s.monster.x - 100;  // within range
  s.play("right*2 slap none*20");
  EXPECT_FALSE(exists<obj_monster>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.enemykilled, 1);
}

TEST(Monsters, AFallOutOfTheRoomKillsAMonsterAndCountsInTheCombo) {
  AloneWith<obj_robotmonster> s;
  // The robot stands on this ground, so without it the robot drops out of the room and dies with
  // no blow from the player.
  for (auto& ground : all<obj_monstersolid>()) remove(ground);
  s.run(60);  // long enough to fall out
  EXPECT_FALSE(exists<obj_monster>());
  EXPECT_EQ(global.combo, 1);
  EXPECT_EQ(global.enemykilled, 1);
}

TEST(Monsters, SleepOnWhenThePlayerRunsThroughThem) {
  AloneWith<obj_robotmonster> s;
  auto& robot = s.monster;
  s.player().state = states::mach3;
  s.player().movespeed = 12;
  s.player().x = robot.x;
  s.player().y = robot.y;
  s.play("right+attack*3");
  // Shows that the player's deadly run was in force while he overlapped the robot, so its survival
  // is not due to a run that was too weak.
  EXPECT_TRUE(s.player().instakillmove);
  EXPECT_TRUE(robot.alive());
  EXPECT_EQ(robot.state, states::monsteridle);
}

}  // namespace
