// The ham that chains the player, and takes the rider's rat

#include "enemies/roster/tricksters/hamkuff.h"

#include "frame/solids.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"
#include "transformations/rider/brickball.h"

namespace {

constexpr double chain_length = 195;  // pixels: its reach, and what a runner stretches it

TEST(Hamkuff, AChainedPlayerRunsOnTheSpotTurnsAndBreaksIt) {
  Meeting s(room_named("foes_catchers"));
  auto& ham = s.stage.find<obj_hamkuff>();
  s.stage.hold(Key::right, Key::attack).run(300);
  ASSERT_EQ(s.player.state, states::mach3);
  EXPECT_NEAR(s.player.x - ham.x, chain_length, 20);
  EXPECT_TRUE(s.player.launch) << "the run should have pulled the chain tight";
  s.stage.release(Key::right).hold(Key::left);
  s.run_until([&] { return !ham.alive(); }, 90);
  EXPECT_EQ(global.combo, 1);
}

TEST(Hamkuff, AChainedPranksterHopsBackAndBreaksIt) {
  Meeting s(room_named("foes_catchers"));
  s.player.character = "N";
  s.player.scr_characterspr();
  auto& ham = s.stage.find<obj_hamkuff>();
  s.stage.hold(Key::right);
  s.run_until([&] { return s.player.is_chained(); });
  s.stage.hold(Key::attack);
  s.run_until([&] { return s.player.pogochargeactive; });
  s.stage.release(Key::right).hold(Key::left);
  s.run_until([&] { return !ham.alive(); }, 120);
}

TEST(Hamkuff, AChainedPlayerWhoOnlyBrakesStaysChained) {
  Meeting s(room_named("foes_catchers"));
  s.stage.hold(Key::right, Key::attack).run(300);
  ASSERT_TRUE(s.player.launch);
  s.stage.release().run(3);
  EXPECT_EQ(s.player.state, states::machslide);
  EXPECT_FALSE(s.player.launch);
}

TEST(Hamkuff, APlayerWhoClimbsAwayIsHauledBackAndCanStillBreakIt) {
  Meeting s(room_named("foes_catchers"));
  auto& ham = *nth<obj_hamkuff>(1);  // beside a wall that can be climbed
  s.player.x = ham.x;
  s.stage.run(2);
  constexpr Point behind_wall{240, -260};  // seen from the ham
  s.player.x = ham.x + behind_wall.x;
  s.player.y = ham.y + behind_wall.y;
  s.run_until([&] { return s.player.state == states::actor; });
  s.run_until([&] { return s.player.state != states::actor; });
  EXPECT_NEAR(s.player.x, ham.x, 2);
  s.stage.hold(Key::left, Key::attack).run(300).release(Key::left).hold(Key::right);
  s.run_until([&] { return !ham.alive(); }, 90);
}

struct RidersMeeting : Meeting {
  RidersMeeting() {
    player.isvavevar = player.vedir = true;
    player.state = states::ratmount;
  }
};

TEST(Hamkuff, TakesTheRatUntilItIsPunched) {
  RidersMeeting s;
  auto& ham = s.put<obj_hamkuff>(250);
  s.stage.run(60);
  EXPECT_FALSE(s.player.vedir);
  EXPECT_NEAR(s.stage.find<obj_brickcomeback>().x, ham.x - 32, 11);
  s.stage.hold(Key::right);
  s.run_until([&] { return ham.x - s.player.x < 110; });
  s.stage.tap(Key::slap);
  s.run_until([&] { return !ham.alive(); }, 30);
  s.stage.release();
  s.run_until([&] { return s.player.vedir; });
}

TEST(Hamkuff, TakesTheRatEvenThroughAFloor) {
  RidersMeeting s;
  make<obj_hamkuff>(s.player.x, s.player.y + 200);
  s.stage.run(10);
  EXPECT_FALSE(s.player.vedir);
}

TEST(Hamkuff, EndsTheRidersPunchWhenItTakesHisRat) {
  RidersMeeting s;
  s.player.vedir = false;  // his rat runs about
  s.put<obj_hamkuff>(250);
  s.stage.tap(Key::slap);
  s.run_until([&] { return s.player.state == states::ratmountpunch; }, 10);
  make<obj_brickcomeback>(s.player.x, s.player.y);  // the rat comes by
  s.stage.run(2);
  EXPECT_EQ(s.player.state, states::ratmount);
}

}  // namespace
