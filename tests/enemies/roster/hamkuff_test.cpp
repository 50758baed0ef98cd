// The ham that chains the player, and takes the rider's rat

#include "enemies/roster/tricksters/hamkuff.h"

#include "global.h"
#include "tests/enemies/roster/meeting.h"
#include "transformations/rider/brickball.h"

namespace {

// Plays in a practice room that has its own hams, and therefore passes a room to `Meeting` where
// `Meetings` would build the hall.
struct Hamkuff : testing::Test, Meeting {
  Hamkuff() : Meeting(room_named("foes_catchers")) {}
  // Leaves right and attack held down, so a test that wants the player to turn or brake must
  // release them itself.
  void pull_chain_tight() {
    stage.hold(Key::right, Key::attack).run(300);
    ASSERT_TRUE(player.launch);  // as long as the chain is tight
  }
};

TEST_F(Hamkuff, AChainedPlayerRunsOnTheSpotTurnsAndBreaksIt) {
  auto& ham = stage.find<obj_hamkuff>();
  pull_chain_tight();
  ASSERT_EQ(player.state, states::mach3);
  constexpr double chain_length = 195;  // pixels: its reach, and what a runner stretches it
  EXPECT_NEAR(player.x - ham.x, chain_length, 20);
  // Attack stays held, so the player turns while still running, and that is what breaks the chain.
  stage.release(Key::right).hold(Key::left);
  run_until([&] { return !ham.alive(); }, 90);
  EXPECT_EQ(global.combo, 1);
}

TEST_F(Hamkuff, AChainedPranksterHopsBackAndBreaksIt) {
  player.character = "N";
  player.scr_characterspr();
  auto& ham = stage.find<obj_hamkuff>();
  // Unlike in `pull_chain_tight`, attack must wait until the chain holds him. He then charges his
  // pogo before he turns.
  stage.hold(Key::right);
  run_until([&] { return player.is_chained(); });
  stage.hold(Key::attack);
  run_until([&] { return player.pogochargeactive; });
  stage.release(Key::right).hold(Key::left);
  run_until([&] { return !ham.alive(); }, 120);
}

TEST_F(Hamkuff, AChainedPlayerWhoOnlyBrakesStaysChained) {
  pull_chain_tight();
  // With no key given, all keys are let go. He slides towards the ham, and the chain goes slack.
  stage.release().run(3);
  EXPECT_EQ(player.state, states::machslide);
  EXPECT_FALSE(player.launch);
}

TEST_F(Hamkuff, APlayerWhoClimbsAwayIsHauledBackAndCanStillBreakIt) {
  auto& ham = *nth<obj_hamkuff>(1);  // beside a wall that can be climbed
  player.x = ham.x;
  stage.run(2);
  // A negative y is upwards, so he is put 240 pixels to the right of the ham and 260 above it.
  constexpr Point behind_wall{240, -260};  // seen from the ham
  player.x = ham.x + behind_wall.x;
  player.y = ham.y + behind_wall.y;
  // The haul holds him in `actor`. Waiting for its start and then its end makes sure that his
  // place is read after it.
  run_until([&] { return player.state == states::actor; });
  run_until([&] { return player.state != states::actor; });
  EXPECT_NEAR(player.x, ham.x, 2);
  // The mirror image of the first test: he pulls the chain tight to the left, and then turns
  // right.
  stage.hold(Key::left, Key::attack).run(300).release(Key::left).hold(Key::right);
  run_until([&] { return !ham.alive(); }, 90);
}

// Meets the ham in the plain hall as a rider. `vedir` is true while the rat is with him and false
// while it is away.
struct HamkuffAndRider : Meetings {
  HamkuffAndRider() {
    player.isvavevar = player.vedir = true;
    player.state = states::ratmount;
  }
};

TEST_F(HamkuffAndRider, ItTakesTheRatUntilItIsPunched) {
  auto& ham = put<obj_hamkuff>(250);
  stage.run(60);
  EXPECT_FALSE(player.vedir);
  // The rat is held 32 pixels to the left of the ham, on the player's side, and may sway by 11.
  EXPECT_NEAR(stage.find<obj_brickcomeback>().x, ham.x - 32, 11);
  stage.hold(Key::right);
  run_until([&] { return ham.x - player.x < 110; });
  stage.tap(Key::slap);
  run_until([&] { return !ham.alive(); }, 30);
  stage.release();
  run_until([&] { return player.vedir; });
}

TEST_F(HamkuffAndRider, ItTakesTheRatEvenThroughAFloor) {
  // A negative `above` puts the ham 200 pixels below the player, under the floor he stands on.
  put<obj_hamkuff>(0, -200);
  stage.run(10);
  EXPECT_FALSE(player.vedir);
}

TEST_F(HamkuffAndRider, ItEndsThePunchOfARiderWhoseRatItTakes) {
  player.vedir = false;  // his rat runs about
  put<obj_hamkuff>(250);
  // The punch must be under way before the rat comes back, since the ham has to take it in the
  // middle of the punch.
  stage.tap(Key::slap);
  run_until([&] { return player.state == states::ratmountpunch; }, 10);
  make<obj_brickcomeback>(player.x, player.y);  // the rat comes by
  stage.run(2);
  EXPECT_EQ(player.state, states::ratmount);
}

}  // namespace
