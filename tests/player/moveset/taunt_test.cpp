/*
 * Plays scripts of keys on a level floor and compares the player's state, speed and pose with what
 * a taunt should leave behind. A taunt keeps the state it interrupts in tauntstoredstate, holds
 * the player in backbreaker and then gives the state back. The later tests cover its variants: the
 * super taunt, the points paid at an exit, and a taunt in the very frame in which a run meets a
 * wall.
 */
#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "player/moveset/taunt.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

// Handed to a row of the table as its preparation. The taunt of that row comes in the second
// frame, within the five of the hit-stop, and must have no effect.
static void has_struck(obj_player& player) { player.hit_stop(5); }

// The rows come in pairs around a limit. With 19 frames after the key the taunt still holds, with
// 20 the old move is back, and a run then has its 12.72 again although the speed was 0 meanwhile.
// Likewise 10 more frames of the held key make a dance, and 9 do not.
TEST(Taunt, HoldsAMoveForTwentyFramesAndThenGoesOnWithIt) {
  expect_all({
      {"a taunt on foot", plain, "taunt none*19", "backbreaker, speed 0, pose taunt"},
      {"a taunt on foot ends", plain, "taunt none*20", "normal, speed 0, pose idle"},
      {"a taunt in the air", plain, "jump*8 jump+taunt*20", "backbreaker, speed 0, pose taunt, 83 up"},
      {"rising on after a taunt", plain, "jump*8 jump+taunt jump*20", "jump, speed 0, pose jump, 90 up"},
      {"a taunt in a run", plain, "right+attack*90 right+attack+taunt right+attack*19",
       "backbreaker, speed 0, pose taunt"},
      {"running on as fast", plain, "right+attack*90 right+attack+taunt right+attack*20",
       "mach3, speed 12.72, pose mach4"},
      {"no taunt in a skid", plain, "right+attack*62 none*3 taunt*5", "machslide, speed 9.22, pose machslidestart"},
      {"no taunt in a hit-stop", plain, "none taunt none*8", "normal, speed 0, pose idle", has_struck},
      {"held for ten frames after its end, it becomes a dance", plain, "taunt*20 taunt*10",
       "normal, speed 0, pose breakdance"},
      {"no dance after nine frames", plain, "taunt*20 taunt*9", "normal, speed 0, pose idle"},
  });
}

TEST(Taunt, KeepsTheSpeedOfARunThatMeetsAWallInThatFrame) {
  Stage s(plain);
  auto& player = s.run(3).player();
  constexpr double speed = 14;
  player.x = room_width() - 200;
  player.y -= 100;
  player.state = states::mach3;
  player.sprite = player.spr_mach4;
  player.movespeed = speed;
  s.hold(Key::right, Key::attack);
  // Stops one step short of the wall, when the next move at this speed would touch it. The taunt
  // tapped now falls into the same frame as the change to climbwall.
  run_until(s, [&] { return player.wall_at(player.x + player.movespeed, player.y); });
  s.tap(Key::taunt).run(1);
  ASSERT_EQ(player.tauntstoredstate, states::climbwall) << "the taunt should come in the frame of the wall";
  s.run(20);
  EXPECT_EQ(player.state, states::climbwall);
  EXPECT_GE(player.wallspeed, speed);
}

TEST(Taunt, IsASuperTauntWithUpHeldAtItsBeginningOrLater) {
  const struct {
    const char* keys;
    bool super;
  } cases[] = {{.keys = "up+taunt*3", .super = true},
               {.keys = "taunt*3 none*6 up*3", .super = true},
               {.keys = "up*3 none taunt*3 none*20", .super = false},
               {.keys = "right+attack*90 right+attack+up+taunt*3", .super = true},
               // Up held in a run winds up for a super jump.
               {.keys = "right+attack*90 right+attack+up*4 right+attack+up+taunt*9", .super = false}};
  for (const auto& [keys, super] : cases) {
    Stage s(plain);
    s.run(3).player().supercharged = true;
    bool seen = false;
    // The pose is looked for while the keys are played, because it may be over by the time they
    // end.
    s.play(keys, [&](const obj_player& player) { seen |= shows_supertaunt(player); });
    EXPECT_EQ(seen, super) << keys;
  }
}

TEST(Taunt, PaysTenTimesAtTheExitInAnEscape) {
  Stage s(plain);
  const auto& player = s.run(3).player();
  make<obj_exitgate>(player.x, player.y).sprite = spr_forkhitbox;  // large enough to touch the player
  global.panic = true;
  constexpr int paid_taunts = 10, points = 25;
  // Two taunts more than are paid, so the sum must stop at 10 * 25 = 250. The 30 frames outlast
  // the hold of twenty, so each tap begins a new taunt.
  for (int taunt = 0; taunt < paid_taunts + 2; ++taunt) {
    global.combotime = 60;
    s.tap(Key::taunt).run(30);
  }
  EXPECT_EQ(global.collect, paid_taunts * points);
}

struct SuperTaunt : PlainHall {};

TEST_F(SuperTaunt, KillsEveryEnemyInView) {
  // A Ref can still be asked whether its enemy exists after that enemy is gone, which a plain
  // reference could not.
  const Ref<obj_cheeseslime> near = make<obj_cheeseslime>(player.x + 200, player.y);
  const Ref<obj_cheeseslime> far = make<obj_cheeseslime>(player.x + 1200, player.y);
  player.supercharge = 10;  // kills, enough for a super taunt
  s.run(1).hold(Key::up).tap(Key::taunt).run(22);
  EXPECT_EQ(player.state, states::backbreaker);
  s.release().run(5);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_FALSE(near.exists());
  EXPECT_TRUE(far.exists());
  EXPECT_FALSE(player.supercharged);
}

TEST_F(SuperTaunt, GivesBackAPoseThatAnotherObjectHasSet) {
  // A stale value: the pose below was not set by a taunt. The super taunt has to store backbreaker
  // over it, or the player would end in knightpep.
  player.tauntstoredstate = states::knightpep;  // from an earlier taunt
  player.state = states::backbreaker;
  player.sprite = spr_player_phoneidle;
  player.supercharged = true;
  s.hold(Key::up).run(3);
  EXPECT_TRUE(shows_supertaunt(player));
  s.release().run(60);
  EXPECT_EQ(player.state, states::backbreaker);
  EXPECT_EQ(player.sprite, spr_player_phoneidle);
}
