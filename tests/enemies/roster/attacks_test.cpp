// When enemies attack, and what their attacks do to players.

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/forknight.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blows/bombs.h"
#include "sprites.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using Attacks = Meetings;
constexpr int to_notice = 3;  // frames after which an enemy has seen the player

// Tests the edge of its sight: at 399 pixels it throws, on either side, and at exactly 400 it does
// not. At 200 pixels but two cells higher it does not throw either, so distance alone is not
// enough.
TEST_F(Attacks, AGoblinThrowsAtAPlayerOnItsLevel) {
  constexpr double sight = 400;  // pixels
  constexpr struct {
    double side, above = 0;
    bool throws = false;
  } places[] = {
      {.side = sight - 1, .throws = true},
      {.side = 1 - sight, .throws = true},
      {.side = sight},
      {.side = sight / 2, .above = 2 * cell},
  };
  for (const auto& place : places) {
    auto& goblin = put<obj_pizzagoblin>(place.side, place.above);
    // Without this the goblin could walk during the three frames and cross the limit, which is
    // only one pixel away from the places tested.
    goblin.movespeed = 0;
    stage.run(to_notice);
    EXPECT_EQ(goblin.state == states::throw_, place.throws) << place.side;
    remove(goblin);
  }
}

// Measures two spans one after the other, from the sighting to the bomb and from the bomb to its
// explosion. Each may be off by two frames, which also covers the single frame run in between. The
// goblin has to outlive its own bomb.
TEST_F(Attacks, AGoblinsBombBurnsFor160Frames) {
  constexpr int aims_for = 31, burns_for = 160, give_or_take = 2;  // frames
  auto& goblin = put<obj_pizzagoblin>(300);
  stage.run(to_notice);
  EXPECT_NEAR(frames_until(exists<obj_pizzagoblinbomb>), aims_for, give_or_take);
  stage.run(1);
  EXPECT_LT(stage.find<obj_pizzagoblinbomb>().x, goblin.x);
  EXPECT_NEAR(frames_until(exists<obj_canonexplosion>), burns_for, give_or_take);
  EXPECT_EQ(count<obj_canonexplosion>(), 1);
  EXPECT_TRUE(goblin.alive());
}

TEST_F(Attacks, ABombThatIsHeldTooLongExplodesInThePlayersHands) {
  auto& bomb = make<obj_pizzagoblinbomb>(player.x, player.y);
  // The state and the upward speed are set by hand, so the player is in a rising uppercut when he
  // meets the bomb in the next frame.
  player.state = states::punch;  // an uppercut, which takes the bomb
  player.vsp = -1;
  stage.run(1);
  EXPECT_EQ(player.state, states::bombgrab);
  EXPECT_EQ(bomb.state, states::grabbed);
  constexpr int burns_for_at_least = 240, burns_for_at_most = 252;  // frames. The fuse is 250 long
  // The fuse of 250 frames ends between the two checks: after 240 the player must still be unhurt,
  // and after 252 he must have been hurt.
  stage.run(burns_for_at_least);
  EXPECT_NE(player.state, states::hurt);
  stage.run(burns_for_at_most - burns_for_at_least);
  EXPECT_EQ(player.state, states::hurt);
}

// The knight stands within reach from the start, so only the delay of the fork is measured: no
// harm after two frames, harm after four at the latest.
TEST_F(Attacks, AForkHurtsFromItsThirdFrame) {
  put<obj_forknight>(-40);
  stage.run(2);
  EXPECT_NE(player.state, states::hurt);
  stage.run(2);
  EXPECT_EQ(player.state, states::hurt);
}

TEST_F(Attacks, AKnightLowersItsForkWhileItTurns) {
  auto& knight = put<obj_forknight>(-40);
  stage.run(2);
  ASSERT_TRUE(exists<obj_forkhitbox>());
  // Puts the knight into its turn by hand. The assertion before it matters, because a fork that
  // was never there would pass the last check as well.
  knight.state = states::idle;
  knight.show(spr_forknight_turn);
  stage.run(2);
  EXPECT_FALSE(exists<obj_forkhitbox>());
}

// The slime is made to the right of the player, facing left, and has to rage at 199 pixels. From
// 202 it is still 200 away after two frames of walking, which is not near enough. On the player's
// left it faces away from him, so even 100 pixels cause no rage.
TEST_F(Attacks, AnEliteRagesAtAPlayerInFrontOfIt) {
  constexpr double sight = 200;  // pixels ahead, to the left
  constexpr struct {
    double side;
    bool rages = false;
  } places[] = {
      {.side = sight - 1, .rages = true},
      {.side = sight + 2},  // the slime comes a pixel nearer in each frame
      {.side = -100},       // the player is behind it
  };
  for (const auto& place : places) {
    auto& slime = put_elite<obj_cheeseslime>(place.side);
    stage.run(to_notice);
    EXPECT_EQ(slime.state == states::rage, place.rages) << place.side;
    // Each slime has to go before the next is made, or an earlier one could still be raging at the
    // player.
    remove(slime);
  }
}

TEST_F(Attacks, AnElitesRageCarriesItPastThePlayerAndHurtsHim) {
  auto& slime = put_elite<obj_cheeseslime>(150);
  stage.run(to_notice);
  const double players_place = player.x;
  constexpr int longer_than_a_rage = 60;  // frames
  const int passes_him_after = run_until([&] { return slime.x < players_place; }, longer_than_a_rage);
  // Fills up the frames to 60 in all, however early the slime passed: if it took 25, another 35
  // are run. By then the rage has to be over and the slime walking again.
  stage.run(longer_than_a_rage - passes_him_after);
  EXPECT_EQ(slime.state, states::walk);
  EXPECT_EQ(player.state, states::hurt);
}

// The first call of `frames_in` waits out a whole dash, so the second one counts the walk that
// follows, which is the rest of 99 frames.
TEST_F(Attacks, AnElitesDashIsFollowedByARestUnlessItWasInterrupted) {
  be_safe();
  constexpr double far_but_seen = 390;  // pixels
  constexpr int rest = 99;              // frames
  auto& knight = put_elite<obj_forknight>(-far_but_seen);
  frames_in(knight, states::rage);  // waits until the first dash is over
  EXPECT_EQ(frames_in(knight, states::walk), rest);
  knight.be_thrown_back(0, 0);  // interrupts the next dash, so that its end sets no rest
  // A quarter of the rest, in whole numbers, is 24 frames. A knight that had to rest after the
  // interruption would need far longer to rage again.
  EXPECT_LT(run_until([&] { return knight.state == states::rage; }), rest / 4);
}

}  // namespace
