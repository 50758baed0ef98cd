/*
 * Checks the revolver and loose ammunition: taps against charged shots, shots in the air, what a
 * bullet passes through and when it is taken away. Most tests switch the revolver on through
 * `global.pistol` once the stage has run a few frames; the one with the dummy picks it up by a
 * grab. After the keys, the tests look at which objects still exist or which sprite is shown.
 */
#include "transformations/weapons/revolver.h"

#include "bosses/fight/blackout.h"
#include "bosses/fight/defeat.h"
#include "bosses/floor/bullet_catcher.h"
#include "enemies/framework/baddie.h"
#include "global.h"
#include "level/objects/blocks/special_blocks.h"
#include "player/core/who_is_played.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "transformations/weapons/ammunition.h"

namespace {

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
      s.play("none*2 slap?animation none?normal");
      make<obj_solid>(player.x + 150 * way, player.y);  // a wall, through which the bullets fly
      make<obj_targetguy>(player.x + 300 * way, player.y);
      s.run(30).play(one.keys);
      EXPECT_EQ(exists<obj_targetguy>(), one.dummy_stands) << one.what << ", way " << way;
    }
}

TEST(Revolver, AChargedShotDoesNotLeaveThePlayerStuckToTheCeiling) {
  Stage s(plain);
  obj_player& player = s.run(3).player();
  global.pistol = true;
  player.state = states::Sjumpland;
  player.pistolchargeshooting = true;
  player.show(player.spr_superjumpland);
  // A single frame has to bring out the bullet; the 60 that follow give him time to come down.
  s.run(1);
  EXPECT_TRUE(exists<obj_pistolbullet>());
  EXPECT_EQ(s.run(60).player().state, states::normal);
}

TEST(Revolver, AShotInTheAirIsShownOnce) {
  for (const bool is_chef : {true, false}) {
    Stage s(plain);
    const obj_player& player = s.run(3).player();
    // Cast after the player has been made and before the shot, so that the shot is played with the
    // right one of the two.
    cast_chefs(is_chef);
    global.pistol = true;
    s.play("jump*14 jump+slap jump*5");
    EXPECT_EQ(player.sprite, player.spr_pistolshot);
    s.play("jump*15");
    // If he had landed already, his sprite would tell nothing about the shot, so the test stops
    // here in that case.
    ASSERT_EQ(player.state, states::jump);
    EXPECT_EQ(player.sprite, spr_player_pistoljump2) << (is_chef ? "the chef" : "the prankster");
  }
}

TEST(Revolver, BreaksPlainAndShotgunBlocksBehindAWall) {
  Stage s(plain);
  const obj_player& player = s.run(3).player();
  global.pistol = true;
  // The wall comes first in the line of fire, then the two blocks, and a single bullet has to get
  // through to the last.
  make<obj_solid>(player.x + 100, player.y - 16);
  make<obj_destroyable>(player.x + 200, player.y - 16);
  make<obj_shotgunblock>(player.x + 300, player.y - 32);
  s.play("slap none*20");
  EXPECT_FALSE(exists<obj_destroyable>());
  EXPECT_FALSE(exists<obj_shotgunblock>());
}

TEST(Revolver, BulletsFlyOnInTheDarkOfALastBlowButNotAfterALostFight) {
  const struct {
    const char* what;
    // A plain function pointer, which takes both a named function and a lambda without captures.
    void (*begins)();
    bool flies_on;
  } scenes[] = {{.what = "a last blow", .begins = begin_blackout, .flies_on = true},
                {.what = "a lost fight", .begins = [] { make<obj_bossplayerdeath>(0, 0); }, .flies_on = false}};
  for (const auto& scene : scenes) {
    Stage s(plain);
    s.run(3);
    global.pistol = true;
    s.play("slap");
    // The scene begins while the bullet is in flight, and five frames later the bullet is either
    // still there or gone.
    scene.begins();
    s.run(5);
    EXPECT_EQ(exists<obj_pistolbullet>(), scene.flies_on) << scene.what;
  }
}

TEST(Ammunition, ALoadedBulletIsFiredInTheAirAndKills) {
  Stage s(plain);
  const obj_player& player = s.run(3).player();
  make<obj_bulletcollectible>(player.x, player.y);
  make(*kind_named("obj_forknight"), player.x + 400, player.y);
  // The two frames without keys let him take the bullet that lies where he stands before he needs
  // it.
  s.play("none*2 jump slap none*4");
  EXPECT_EQ(player.sprite, player.spr_suplexdashjumpstart) << "an air dash lasts until the player lands";
  s.play("none*16");
  EXPECT_FALSE(exists<obj_baddie>());
}

TEST(Ammunition, IsNotTakenByAPlayerWhoHasThree) {
  Stage s(plain);
  const obj_player& player = s.run(3).player();
  // With 2 in hand there is room for one of the two pieces, although he touches both for 60
  // frames.
  global.bullet = 2;
  for (int i = 0; i < 2; ++i) make<obj_ammocollect>(player.x, player.y);
  s.run(60);
  EXPECT_EQ(global.bullet, 3);
  EXPECT_EQ(count<obj_ammocollect>(), 1);
}

}  // namespace
