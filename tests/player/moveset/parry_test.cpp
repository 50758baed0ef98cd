/*
 * Checks what a taunt does to whatever touches the player during its first frames. meet() begins
 * the taunt, waits, and puts a thing on the player without running another frame, so a test can
 * still set its speed or direction. The next frame brings the contact, and the outcome is read
 * from the player's state and from the thing's team and motion.
 */
#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/missiles.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

static constexpr int last_frame_of_parry = 7;  // of a taunt

struct Parry : PlainHall {
  // Taunts, and lets something touch the player after so many frames.
  template <class T>
  T& meet(int frames) {
    s.tap(Key::taunt).run(frames);
    auto& thing = make<T>(player.x + 10, player.y);
    thing.sprite = spr_forkhitbox;  // large enough to touch the player
    return thing;
  }
};

TEST_F(Parry, SendsAShotBack) {
  auto& shot = meet<obj_slugbullet>(last_frame_of_parry);
  shot.hsp = -8;
  // The player looks away from the shot at first, so the expected turn to 1 is a real change. He
  // ends up facing against its flight.
  shot.scale_x = -1;
  player.xscale = -1;
  s.run(1);
  EXPECT_EQ(player.state, states::parry);
  EXPECT_EQ(player.xscale, 1);
  EXPECT_EQ(shot.hsp, 8);
  EXPECT_EQ(shot.team, obj_baddiehurtbox::against_enemies);
  const double x = player.x;
  s.run(20);
  EXPECT_EQ(player.state, states::normal);
  EXPECT_LT(player.x, x - 50);
}

TEST_F(Parry, AShotThatCannotTurnFliesOnButHurtsOnlyEnemies) {
  auto& spike = meet<obj_bigspitcheesespike>(last_frame_of_parry);
  spike.hsp = -2;
  s.run(1);
  EXPECT_EQ(player.state, states::parry);
  EXPECT_EQ(player.xscale, 1);
  EXPECT_EQ(spike.hsp, -2);
  EXPECT_EQ(spike.team, obj_baddiehurtbox::against_enemies);
}

// The rocket is on his right but flies to the right, and he turns left: the direction of flight
// decides, not the side on which it touches him.
TEST_F(Parry, ARocketFliesBack) {
  auto& rocket = meet<obj_bazooka>(last_frame_of_parry);
  rocket.direction = 0;
  s.run(1);
  EXPECT_EQ(player.xscale, -1);
  EXPECT_NEAR(rocket.direction, 180, 3);
}

TEST_F(Parry, WorksOnlyInTheFirstSevenFrames) {
  auto& shot = meet<obj_baddiehurtbox>(last_frame_of_parry + 1);
  s.run(1);
  EXPECT_EQ(player.state, states::hurt);
  EXPECT_EQ(shot.team, obj_baddiehurtbox::against_players);
}

// Held by Ref, because the enemies may be gone when they are checked. The slime 90 pixels away
// dies with the attacker, the one at 200 is out of reach.
TEST_F(Parry, KillsTheAttackerAndEnemiesNearby) {
  const Ref<obj_cheeseslime> near = make<obj_cheeseslime>(player.x + 90, player.y);
  const Ref<obj_cheeseslime> far = make<obj_cheeseslime>(player.x + 200, player.y);
  const Ref<obj_forknight> knight = make<obj_forknight>(player.x - 40, player.y);
  s.run(1).tap(Key::taunt).run(2);
  EXPECT_EQ(player.state, states::parry);
  EXPECT_EQ(player.parryID, knight);
  s.run(15);
  EXPECT_FALSE(knight.exists());
  EXPECT_FALSE(near.exists());
  EXPECT_TRUE(far.exists());
}

TEST_F(Parry, KillsTheLastParriedEnemyHoweverFarAway) {
  const Ref<obj_cheeseslime> far = make<obj_cheeseslime>(player.x + 200, player.y);
  // Set by hand to an enemy at the very distance that the test above survives, so only this link
  // can explain its death.
  player.parryID = *far;
  s.run(1);
  meet<obj_baddiehurtbox>(last_frame_of_parry);
  s.run(15);
  EXPECT_FALSE(far.exists());
}

TEST_F(Parry, ALitBombHopsAwayAndHitsNobody) {
  auto& slime = make<obj_cheeseslime>(player.x + 60, player.y);
  auto& bomb = meet<obj_pizzagoblinbomb>(2);
  s.run(1);
  EXPECT_EQ(player.state, states::backbreaker);
  // An unlit bomb leaves the taunt alone. Lit one frame later, still within the first seven, it is
  // parried.
  bomb.light();
  s.run(1);
  EXPECT_EQ(player.state, states::parry);
  const double x = bomb.x;
  constexpr int frames = 3, speed = 6;
  s.run(frames);
  EXPECT_EQ(bomb.x, x + frames * speed);
  EXPECT_NE(slime.state, states::hit);
}
