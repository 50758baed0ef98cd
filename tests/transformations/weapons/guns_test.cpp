/*
 * Checks the shotgun, the revolver and loose ammunition, from picking them up to what their
 * bullets hit. Some tests walk or grab their way to a weapon, while others set the flag or the
 * global count directly and go straight to the shot. The global values are set after the stage has
 * been built and run. Bullets are judged by their effect: the enemy, block or dummy is gone a few
 * frames later.
 */
#include "bosses/floor/bullet_catcher.h"
#include "enemies/framework/baddie.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/bullet.h"
#include "tests/player/moveset/plays.h"
#include "transformations/weapons/shotgun.h"

namespace {

// Sets the flag alone, without a pickup, for tests that begin with the gun in hand.
void arm(obj_player& player) { player.shotgunAnim = true; }

TEST(Shotgun, IsTakenByAGrabAndNotByWalkingOverIt) {
  Stage s(room_named("shotgun"));
  EXPECT_FALSE(s.play("right>300").player().shotgunAnim);
  EXPECT_TRUE(s.play("left+slap?shotgun none?normal").player().shotgunAnim);
  // The room is built anew here, and a shotgun that was already taken must not come back with it.
  restart_room();
  s.run(2);
  EXPECT_FALSE(exists<obj_shotgun>());
}

// The player takes a shotgun out of a grab dash.
void take_shotgun(obj_player& player) {
  constexpr Point in_the_air{300, 210};
  player.x = in_the_air.x;
  player.y = in_the_air.y;
  // The pickup asks for a grab, so the state has to be set before `touch` is called.
  player.state = states::handstandjump;
  make<obj_shotgun>(player.x, player.y).touch(player);
}

TEST(Shotgun, TheFirstOneInTheWarStartsItsClock) {
  // Puts plain ground under the name of the war's room, and has to come before the stage that
  // opens it.
  add_room(room_of_terrain(room_named("war_1"), plain));
  Stage s(room_named("war_1"));
  // The clock starts at 40 seconds. The second shotgun does not start it anew.
  for (const int seconds_left : {39, 38}) {
    take_shotgun(s.player());
    // The clock shows 39 after 70 frames and 38 after 140. Had the second shotgun started it anew,
    // it would show 39 again.
    EXPECT_EQ(s.run(70).find<obj_wartimer>().seconds_left(), seconds_left);
  }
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
  for (const int way : {1, -1}) {
    Stage s({"#....#", "#....#", "#.P..#", "######"});
    obj_player& player = s.run(3).player();
    arm(player);
    player.x = way > 0 ? 100 : 92;  // as near to the wall as he gets
    player.xscale = way;
    // The enemy stands at 142 on the right or 50 on the left, between the muzzle and the wall,
    // where a bullet that began too far ahead would miss it.
    make(*kind_named("obj_cheeseslime"), player.x + 42 * way, player.y);
    s.play("none slap none*2");
    EXPECT_FALSE(exists<obj_baddie>()) << "way " << way;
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
  // The jump comes first because the shot downwards is fired in the air. A negative `vsp` right
  // after it is the kick that throws him up.
  s.play("jump*3 down");
  EXPECT_LT(player.vsp, -10);
  // He comes down more than 64 below the old floor, which is possible only if the shot has opened
  // it.
  EXPECT_GT(s.play("none*90").player().y, floor + 64);
}

TEST(Revolver, BreaksADummyWithThreeTapsOrOneChargedShot) {
  const struct {
    const char *what, *keys;
    bool dummy_stands;
  } cases[] = {{.what = "two taps", .keys = "slap none*11 slap none*40", .dummy_stands = true},
               {.what = "three taps", .keys = "slap none*11 slap none*11 slap none*20", .dummy_stands = false},
               {.what = "a charge that is let go early", .keys = "slap*80 none*40", .dummy_stands = true},
               {.what = "a charged shot", .keys = "slap*110", .dummy_stands = false}};
  for (const auto& one : cases)
    for (const int way : {1, -1}) {
      Stage s(plain);
      obj_player& player = s.run(3).player();
      player.xscale = way;
      make<obj_pistolpickup>(player.x + 60 * way, player.y);
      // The grab of the pickup plays an animation, and the keys of the case would be lost if he
      // were not back to normal first.
      s.play("none*2 slap?animation none?normal");
      // The wall stands halfway to the dummy, so each case also shows that bullets pass through
      // it.
      make<obj_solid>(player.x + 150 * way, player.y);
      make<obj_targetguy>(player.x + 300 * way, player.y);
      s.run(30).play(one.keys);
      EXPECT_EQ(exists<obj_targetguy>(), one.dummy_stands) << one.what;
    }
}

TEST(Revolver, AChargedShotDoesNotLeaveThePlayerStuckToTheCeiling) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  global.pistol = true;
  // Sets up the moment at the ceiling directly, with the charged shot already under way.
  player.state = states::Sjumpland;
  player.pistolchargeshooting = true;
  player.show(player.spr_superjumpland);
  s.run(1);
  EXPECT_TRUE(exists<obj_pistolbullet>());
  EXPECT_EQ(s.run(60).player().state, states::normal);
}

TEST(Revolver, BreaksPlainAndShotgunBlocksBehindAWall) {
  Stage s(plain);
  const obj_player& player = s.run(3).player();
  global.pistol = true;
  make<obj_solid>(player.x + 100, player.y - 16);
  make<obj_destroyable>(player.x + 200, player.y - 16);
  make<obj_shotgunblock>(player.x + 300, player.y - 32);
  // One shot has to pass the wall and break both blocks, so the bullet may not end at the first.
  s.play("slap none*20");
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_FALSE(exists<obj_shotgunblock>());
}

TEST(Ammunition, ALoadedBulletIsFiredInTheAirAndKills) {
  Stage s(plain);
  const obj_player& player = s.run(3).player();
  make(*kind_named("obj_bulletcollectible"), player.x, player.y);
  make(*kind_named("obj_forknight"), player.x + 400, player.y);
  s.play("none*2 jump slap none*4");
  EXPECT_EQ(player.sprite, player.spr_suplexdashjumpstart) << "an air dash lasts until the player lands";
  s.play("none*16");
  EXPECT_FALSE(exists<obj_baddie>());
}

TEST(Ammunition, IsNotTakenByAPlayerWhoHasThree) {
  Stage s(plain);
  const obj_player& player = s.run(3).player();
  // One short of the limit: the first piece makes it 3, and the second has to stay on the ground.
  global.bullet = 2;
  make<obj_ammocollect>(player.x, player.y);
  make<obj_ammocollect>(player.x, player.y);
  s.run(60);
  EXPECT_EQ(global.bullet, 3);
  EXPECT_EQ(count<obj_ammocollect>(), 1);
}

}  // namespace
