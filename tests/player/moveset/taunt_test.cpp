#include "player/moveset/taunt.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/missiles.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

static void has_struck(obj_player& player) { player.hit_stop(5); }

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

namespace {

constexpr int last_frame_of_parry = 7;  // of a taunt

// Gives a thing the box of a fork, so that it touches the player.
template <class T>
T& with_box(T& thing) {
  thing.sprite = spr_forkhitbox;
  return thing;
}

struct Parry : testing::Test {
  Stage stage{plain};
  obj_player1& player = stage.run(3).player();

  // Taunts, and lets something touch the player after so many frames.
  template <class T>
  T& meet(int frames) {
    stage.tap(Key::taunt).run(frames);
    return with_box(make<T>(player.x + 10, player.y));
  }
};

TEST_F(Parry, SendsAShotBack) {
  auto& shot = meet<obj_slugbullet>(last_frame_of_parry);
  shot.hsp = -8;
  shot.scale_x = -1;
  player.xscale = -1;
  stage.run(1);
  EXPECT_EQ(player.state, states::parry);
  EXPECT_EQ(player.xscale, 1);
  EXPECT_EQ(shot.hsp, 8);
  EXPECT_EQ(shot.team, obj_baddiehurtbox::against_enemies);
  const double x = player.x;
  stage.run(20);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_LT(player.x, x - 50);
}

TEST_F(Parry, AShotThatCannotTurnFliesOnButHurtsOnlyEnemies) {
  auto& spike = meet<obj_bigspitcheesespike>(last_frame_of_parry);
  spike.hsp = -2;
  stage.run(1);
  EXPECT_EQ(player.state, states::parry);
  EXPECT_EQ(player.xscale, 1);
  EXPECT_EQ(spike.hsp, -2);
  EXPECT_EQ(spike.team, obj_baddiehurtbox::against_enemies);
}

TEST_F(Parry, ARocketFliesBack) {
  auto& rocket = meet<obj_bazooka>(last_frame_of_parry);
  rocket.direction = 0;
  stage.run(1);
  EXPECT_EQ(player.xscale, -1);
  EXPECT_NEAR(rocket.direction, 180, 3);
}

TEST_F(Parry, WorksOnlyInTheFirstSevenFrames) {
  auto& shot = meet<obj_baddiehurtbox>(last_frame_of_parry + 1);
  stage.run(1);
  EXPECT_EQ(player.state, states::hurt);
  EXPECT_EQ(shot.team, obj_baddiehurtbox::against_players);
}

TEST_F(Parry, KillsTheAttackerAndEnemiesNearby) {
  const Ref<obj_cheeseslime> near = make<obj_cheeseslime>(player.x + 90, player.y);
  const Ref<obj_cheeseslime> far = make<obj_cheeseslime>(player.x + 200, player.y);
  const Ref<obj_forknight> knight = make<obj_forknight>(player.x - 40, player.y);
  stage.run(1).tap(Key::taunt).run(2);
  EXPECT_EQ(player.state, states::parry);
  EXPECT_EQ(player.parryID, knight);
  stage.run(15);
  EXPECT_FALSE(knight.exists());
  EXPECT_FALSE(near.exists());
  EXPECT_TRUE(far.exists());
}

TEST_F(Parry, KillsTheLastParriedEnemyHoweverFarAway) {
  const Ref<obj_cheeseslime> far = make<obj_cheeseslime>(player.x + 200, player.y);
  player.parryID = *far;
  stage.run(1);
  meet<obj_baddiehurtbox>(last_frame_of_parry);
  stage.run(15);
  EXPECT_FALSE(far.exists());
}

TEST_F(Parry, ADefusedBombHopsAwayAndHitsNobody) {
  auto& slime = make<obj_cheeseslime>(player.x + 60, player.y);
  auto& bomb = meet<obj_pizzagoblinbomb>(2);
  stage.run(1);
  EXPECT_EQ(player.state, states::backbreaker);
  bomb.defused = true;
  stage.run(1);
  EXPECT_EQ(player.state, states::parry);
  const double x = bomb.x;
  constexpr int frames = 3, speed = 6;
  stage.run(frames);
  EXPECT_EQ(bomb.x, x + frames * speed);
  EXPECT_NE(slime.state, states::hit);
}

TEST(SuperTaunt, KillsEveryEnemyInView) {
  Stage stage(plain);
  auto& player = stage.run(3).player();
  const Ref<obj_cheeseslime> near = make<obj_cheeseslime>(player.x + 200, player.y);
  const Ref<obj_cheeseslime> far = make<obj_cheeseslime>(player.x + 1200, player.y);
  player.supercharge = 10;
  stage.run(1).hold(Key::up).tap(Key::taunt).run(22);
  EXPECT_EQ(player.state, states::backbreaker);
  stage.release().run(5);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_FALSE(near.exists());
  EXPECT_TRUE(far.exists());
  EXPECT_FALSE(player.supercharged);
}

TEST(SuperTaunt, GivesBackAPoseThatAnotherObjectHasSet) {
  Stage stage(plain);
  auto& player = stage.run(3).player();
  player.tauntstoredstate = states::knightpep;  // from an earlier taunt
  player.state = states::backbreaker;
  player.sprite = spr_player_phoneidle;
  player.supercharged = true;
  stage.hold(Key::up).run(3);
  EXPECT_TRUE(player.shows_supertaunt());
  stage.release().run(60);
  EXPECT_EQ(player.state, states::backbreaker);
  EXPECT_EQ(player.sprite, spr_player_phoneidle);
}

TEST(SuperTaunt, NeedsUpHeldWhenTheTauntBeginsOrDuringIt) {
  const struct {
    const char* keys;
    bool super;
  } cases[] = {{"up+taunt*3", true},
               {"taunt*3 none*6 up*3", true},
               {"up*3 none taunt*3 none*20", false},
               {"right+attack*90 right+attack+up+taunt*3", true},
               {"right+attack*90 right+attack+up*4 right+attack+up+taunt*9", false}};  // winds up for a super jump
  for (const auto& [keys, super] : cases) {
    Stage stage(plain);
    stage.run(3).player().supercharged = true;
    bool seen = false;
    stage.play(keys, [&](const obj_player& player) { seen |= player.shows_supertaunt(); });
    EXPECT_EQ(seen, super) << keys;
  }
}

TEST(Taunt, PaysTenTimesAtTheExitInAnEscape) {
  Stage stage(plain);
  auto& player = stage.run(3).player();
  with_box(make<obj_exitgate>(player.x, player.y));
  global.panic = true;
  constexpr int paid_taunts = 10, points = 25;
  for (int taunt = 0; taunt < paid_taunts + 2; ++taunt) {
    global.combotime = 60;
    stage.tap(Key::taunt).run(30);
  }
  EXPECT_EQ(global.collect, paid_taunts * points);
}

}  // namespace
