// Hooks, hands and rising air, in the practice room "hooks", where they hang side by side, and on a stage.

#include "enemies/roster/walkers/slime.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/movers/hands.h"
#include "level/objects/movers/hooks.h"
#include "level/objects/movers/older_hand.h"
#include "level/objects/movers/ventilator.h"
#include "player/core/who_is_played.h"
#include "sprites.h"
#include "tests/level/objects/visit.h"

namespace {

// The player is taken after 30 frames of play; the tests then move him to the hook, hand or air
// they are about.
struct Holders : testing::Test {
  Stage s{room_named("hooks")};
  obj_player1& player = s.run(30).player();
  void put(double x, double y) {
    player.x = x;
    player.y = y;
  }
  // Puts the player where the hook is within reach of his hands.
  void put_below(const Instance& hook) { put(hook.x + 16, hook.y + 40); }
  // Puts the player high up in the middle of the rising air.
  void put_into_air() {
    constexpr int half_width = 96;
    put(s.find<obj_ventilator>().x + half_width, 60);
  }
};

// ---- Hooks -------------------------------------------------------------------------------------

TEST_F(Holders, AHookLiftsThePlayerToTheCeilingAndComesBack) {
  auto& hook = s.find<obj_hookup>();
  // He walks until the hook has him, then hangs on it for ten frames, in which it should rise by
  // 100 pixels.
  s.play("right+up?ladder none*10");
  EXPECT_EQ(hook.y, hook.start_y - 10 * 10) << "the hook should rise by 10 pixels a frame";
  EXPECT_EQ(player.x, hook.x + 16);
  EXPECT_EQ(player.y, hook.y + 40);

  s.play("none?normal");
  EXPECT_LT(player.y, 200) << "the player should be near the ceiling";
  put_below(hook);
  // He holds up the whole time, so the hook would catch him as soon as it could. It must need more
  // than 45 frames but no more than 53.
  s.play("up*45");
  EXPECT_FALSE(player.hooked) << "the hook should not be back yet";
  s.play("up*8");
  EXPECT_TRUE(player.hooked);
}

TEST_F(Holders, ASlidingHookCarriesThePlayerToTheWallUnlessHeJumpsOff) {
  auto& hook = s.find<obj_ladderhorizontal>();
  put_below(hook);
  s.play("up?ladder none?normal");
  EXPECT_GT(player.x, hook.start_x + 350);
  // At the end of the ride he must not be stuck in the wall.
  EXPECT_FALSE(player.scr_solid(player.x, player.y));

  // Gives the hook time to return before he takes hold of it a second time.
  s.run(60);
  put_below(hook);
  s.play("up?ladder none*3 jump+up*10");
  EXPECT_EQ(player.state, states::jump);
  // The hook slides on to the right without him.
  EXPECT_LT(player.x, hook.x - 50);
}

// ---- Hands -------------------------------------------------------------------------------------

TEST_F(Holders, AHandDropsARunnerRunningAndAWalkerJumping) {
  // A run at mach 2 or 3 goes on after the drop with its state and speed. Walking does not: he
  // falls in a jump with speed 0.
  const struct {
    int state;
    double speed;
    int state_after;
    double speed_after;
  } cases[] = {{.state = states::mach3, .speed = 14, .state_after = states::mach3, .speed_after = 14},
               {.state = states::mach2, .speed = 9, .state_after = states::mach2, .speed_after = 9},
               {.state = states::normal, .speed = 6, .state_after = states::jump, .speed_after = 0}};
  auto& hand = s.find<obj_grabbiehand>();
  for (const auto& row : cases) {
    SCOPED_TRACE(states::name(row.state));
    put(hand.x, hand.y);
    player.state = row.state;
    player.movespeed = row.speed;
    // Catches him at once, before a frame of play could change the state and speed set above.
    hand.touch(player);
    run_until(s, [&] { return hand.state != hand.carries; });
    EXPECT_EQ(hand.box().top, cell) << "the hand should carry him up to the ceiling";
    EXPECT_EQ(player.state, row.state_after);
    EXPECT_EQ(player.movespeed, row.speed_after);
    // The hand must be home again for the next row, as it catches nobody on its way back.
    run_until(s, [&] { return hand.state == hand.at_home; });
  }
}

TEST_F(Holders, AHandOnItsWayBackCatchesNobody) {
  auto& hand = s.find<obj_grabbiehand>();
  put(hand.x, hand.y);
  hand.touch(player);
  run_until(s, [&] { return hand.state == hand.floats_home; });
  // Within the hand's reach, where it would catch him if it were at home. Being carried shows as
  // the state bump.
  put(hand.x, hand.y + 30);
  EXPECT_NE(s.run(2).player().state, states::bump);
  put(100, 560);  // out of the way
  s.run(70);
  EXPECT_EQ(hand.y, hand.start_y);
}

TEST(Hand, DropsThePlayerWhereThereIsNoCeiling) {
  // There is nothing above him at which the hand could stop, so it has to let go by itself.
  Stage s({"...", "...", "...", ".P.", "###"});
  make<obj_grabbiehand>(s.player().x, s.player().y - 50);
  s.play("none?bump none?jump");
  EXPECT_GT(s.player().y, -100);
}

TEST_F(Holders, AFakeSpringDoesNotRestoreTheStateOfAnEarlierTaunt) {
  // A leftover value: if the hand put this back when it drops him, he would end in mach 3 and not
  // in a jump.
  player.tauntstoredstate = states::mach3;
  // Counted before the spring is touched, since a further hand comes out of it.
  const int hands = count<obj_grabbiehand>();
  put(s.find<obj_fakesuperspring>().x - 80, player.y);
  // The hand carries the player up, and drops him: "none^100" lasts until the player is above y = 100.
  s.play("right?bump none^100 none*8");
  EXPECT_EQ(player.state, states::jump) << "the hand should not restore mach 3";
  EXPECT_FALSE(exists<obj_fakesuperspring>());
  EXPECT_EQ(count<obj_grabbiehand>(), hands) << "the hand out of the spring should be gone";
}

TEST_F(Holders, AHandTakesACarriedBombAway) {
  auto& hand = s.find<obj_grabbiehand>();
  auto& bomb = make<obj_pizzagoblinbomb>(hand.x - 150, player.y);
  put(hand.x - 200, player.y);
  // He lifts the bomb and carries it towards the hand; being normal again means that the hand has
  // taken it from him.
  s.play("right+slap?bombgrab right?normal none*10");
  EXPECT_LT(bomb.y, hand.start_y - 100) << "the hand should carry the bomb up";
}

TEST_F(Holders, AHandTakesABombOnlyWhileItsFuseBurns) {
  auto& hand = s.find<obj_grabbiehand>();
  auto& bomb = make<obj_pizzagoblinbomb>(hand.x, hand.y);
  // An unlit bomb lies right at the hand, which must stay where it is until the fuse burns.
  s.run(1);
  EXPECT_EQ(hand.state, hand.at_home);
  bomb.light();
  s.run(1);
  EXPECT_EQ(hand.state, hand.carries);
}

TEST_F(Holders, TheOlderHandDropsThePlayerAtItsSpot) {
  auto& hand = s.find<obj_grabbiehandOLD>();
  put(hand.x, player.y);
  s.play("none?freefall");
  EXPECT_EQ(player.x, hand.dropspotx);
  EXPECT_EQ(player.y, hand.dropspoty);
  // Time for the hand to return, so that it is ready for the next catch.
  s.run(100);
  EXPECT_EQ(hand.phase, obj_grabbiehandOLD::waits);
}

// ---- Rising air --------------------------------------------------------------------------------

TEST_F(Holders, RisingAirCatchesASlamAndLiftsEnemies) {
  const auto& air = s.find<obj_ventilator>();
  put_into_air();
  // He slams down into the air, which has to turn the slam into a jump, and then floats for 300
  // frames.
  s.play("none*3 down?freefall none?jump none*300");
  // He bobs up and down on the air, hence the wide tolerance.
  EXPECT_NEAR(player.y, air.y - floor_below, 40) << "the player should float on the air";
  EXPECT_LT(s.find<obj_cheeseslime>().y, 400) << "the slime should have walked into the air";
  EXPECT_LT(air.leaves.size(), 200u) << "leaves above the air should vanish";
}

TEST_F(Holders, RisingAirEndsMovesThatLastUntilThePlayerLands) {
  put_into_air();
  // These moves would last until he lands, which he cannot do here. The wait for jump after each
  // of them is the check that the air has ended it.
  s.play("none*100 up+slap?punch none?jump");
  player.state = states::crouchjump;
  s.play("none?jump");
  player.state = states::superslam;
  // The pose is set along with the state, as the state was not reached by playing the move.
  player.show(player.spr_piledriver);
  s.play("none?jump");

  // From here on another character is played, whose states are the ratmount ones, and the air has
  // to end his moves in the same way.
  scr_switchvavevar();
  s.play("none?ratmountjump down?ratmountgroundpound none?ratmountjump");
  player.state = states::bump;
  player.show(spr_player_ratmountbump);
  s.play("none?ratmountjump");
}

}  // namespace
