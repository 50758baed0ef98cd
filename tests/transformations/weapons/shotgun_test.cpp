/*
 * Checks the shotgun from the grab that takes it to the shots that it fires. The tests of taking
 * it go through a grab, by keys or by a direct `touch`, while the tests of moves and shots begin
 * with `arm`, which only sets the flag. What follows is read from the player's state, speed and
 * height, and from which objects are left in the room.
 */
#include "transformations/weapons/shotgun.h"

#include "enemies/framework/baddie.h"
#include "level/cycle/escape/countdown.h"
#include "level/objects/blows/bullet.h"
#include "player/moveset/guns.h"
#include "tests/player/moveset/plays.h"

namespace {

void arm(obj_player& player) { player.shotgunAnim = true; }

// The player takes a shotgun out of a grab dash.
void take_shotgun(obj_player& player) {
  constexpr Point in_the_air{300, 210};
  player.x = in_the_air.x;
  player.y = in_the_air.y;
  // Without the state of a grab the touch would leave the gun where it is.
  player.state = states::handstandjump;
  make<obj_shotgun>(player.x, player.y).touch(player);
}

TEST(Shotgun, IsTakenOnceAndOnlyByAGrab) {
  Stage s(room_named("shotgun"));
  EXPECT_FALSE(s.play("right>300").player().shotgunAnim) << "walking over it should not take it";
  EXPECT_TRUE(s.play("left+slap?shotgun none?normal").player().shotgunAnim);
  restart_room();
  s.run(2);
  EXPECT_FALSE(exists<obj_shotgun>()) << "it should not come back";
}

TEST(Shotgun, TheFirstOneInTheWarStartsItsClock) {
  // The plain terrain has to stand under this name before the stage opens the room.
  add_room(room_of_terrain(room_named("war_1"), plain));
  Stage s(room_named("war_1"));
  // The clock starts at 40 seconds. The second shotgun does not start it anew.
  for (const int seconds_left : {39, 38}) {
    take_shotgun(s.player());
    // Each round adds 70 frames, so 39 and then 38 show one clock running on; a restart would give
    // 39 twice.
    EXPECT_EQ(s.run(70).find<obj_wartimer>().seconds_left(), seconds_left);
  }
}

TEST(Shotgun, IsHiddenWithThePlayerWhoHasItOnHisBack) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  carry_shotgun(player);
  const auto& on_his_back = s.find<obj_shotgunback>();
  // The gun is still seen in this state, so what hides it below is the player's own visibility.
  player.state = states::actor;
  s.run(1);
  EXPECT_TRUE(on_his_back.visible);
  player.visible = false;
  s.run(1);
  EXPECT_FALSE(on_his_back.visible);
}

TEST(Shotgun, Moves) {
  expect_all({
      {"a shot stops a run", plain, "right+attack*60 slap", "shotgunshoot, speed 0, pose shotgunshoot", arm},
      {"walking backwards after a shot", plain, "slap left*15", "shotgunshoot, speed -3.00, pose shotgunshoot", arm},
      {"facing that way after the shot", plain, "slap left?normal", "normal, speed 4.60, pose shotgunshoot", arm},
      {"a second shot", plain, "slap none*12 slap none*20", "shotgunshoot, speed 0, pose shotgunshoot", arm},
      {"walking", plain, "right*8", "normal, speed 4, pose shotgunwalk", arm},
      {"crawling", plain, "down+left*20", "crouch, speed 4, pose shotguncrawl", arm},
  });
}

TEST(Shotgun, HitsAnEnemyRightInFrontOfAWall) {
  // Each way with the place nearest to the wall that a player can reach
  for (const auto& [way, beside_wall] : {std::pair{1, 100}, {-1, 92}}) {
    Stage s({"#....#", "#....#", "#.P..#", "######"});
    obj_player& player = s.run(3).player();
    arm(player);
    player.x = beside_wall;
    player.xscale = way;
    // That puts the enemy at 142 or at 50, so close that the bullet has to hit at once or be lost
    // in the wall.
    make(*kind_named("obj_cheeseslime"), player.x + 42 * way, player.y);
    s.play("none slap none*2");
    EXPECT_FALSE(exists<obj_baddie>()) << "way " << way;
    // The bullet has to be used up as well, not left behind in the wall.
    EXPECT_FALSE(exists<obj_shotgunbullet>()) << "way " << way;
  }
}

TEST(Shotgun, BlastsTheFloorAndThrowsThePlayerUp) {
  Stage s(room_named("shotgun"));
  obj_player& player = s.run(3).player();
  arm(player);
  constexpr int above_the_cellar = 74 * cell;
  player.x = above_the_cellar;
  const double floor = player.y;
  s.play("jump*3 down");
  // Up is negative, so this is the recoil of the shot at the floor, seen before he falls through
  // the hole.
  EXPECT_LT(player.vsp, -10);
  EXPECT_GT(s.play("none*90").player().y, floor + 2 * cell) << "he should land in the cellar";
}

}  // namespace
