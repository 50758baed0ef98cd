/*
 * Lets platforms carry a player over a stage without a floor, so that nothing but a platform can
 * hold him up. The tests drop him onto one, let frames pass and compare his place with the
 * platform's, or the platform's with its start. As y grows downwards, a smaller y means that a
 * platform has risen.
 */
#include "level/objects/movers/platforms.h"

#include "global.h"
#include "tests/level/objects/visit.h"

namespace {

struct Platforms : testing::Test {
  const std::string air = std::string(32, '.');
  Stage s{{"P", air, air, air, air, air, air, air, air, air, air, air}};  // there is no floor
  obj_player1& player = s.player();

  void land_on(const Instance& platform) {
    player.x = platform.x + 40;
    // Standing height is floor_below above the platform; the 4 pixels more make him fall onto it
    // instead of starting inside it.
    player.y = platform.y - floor_below - 4;
  }
  // Drops the player onto a platform, which then begins to move between four markers.
  obj_movingplatform& ride(Point speed) {
    auto& platform = make<obj_movingplatform>(400, 200);
    const double x = platform.x + 32, y = platform.y - 8;  // in the middle of the markers
    for (int distance : {-130, 130}) {
      make<obj_moving_hstop>(x + distance, y);
      make<obj_moving_vstop>(x, y + distance);
    }
    // Keeps the platform still until the player has landed. The speeds follow later, and
    // room_start after them, so that it finds the new values.
    platform.vmovespeed = 0;
    land_on(platform);
    s.run(10);
    platform.hmovespeed = speed.x;
    platform.vmovespeed = speed.y;
    platform.room_start();
    return platform;
  }
};

TEST_F(Platforms, APlatformCarriesThePlayerExactly) {
  for (const Point speed : {Point{0, -4}, {0, 4}, {4, 0}, {-5, 0}, {3, 2}}) {
    SCOPED_TRACE(testing::Message() << speed.x << ", " << speed.y);
    const auto& platform = ride(speed);
    const double side = s.run(2).player().x - platform.x;
    // At 4 pixels a frame this is a way of 1000 pixels, with only 260 between opposite markers, so
    // the ride includes turns.
    for (int frame = 0; frame < 250; ++frame) {
      s.run(1);
      ASSERT_TRUE(player.grounded) << frame;
      ASSERT_EQ(pixel(player.y), pixel(platform.y) - floor_below) << frame;
      ASSERT_NEAR(player.x - platform.x, side, 1) << frame;
    }
    // The next round puts its platform and markers at the same place, where those of this round
    // would get in the way.
    for (Kind* kind : {&obj_movingplatform::kind, &obj_moving_hstop::kind, &obj_moving_vstop::kind})
      for (Instance& one : all(*kind)) remove(one);
  }
}

TEST_F(Platforms, APlatformOfTheEscapeStartsWithPizzaTime) {
  auto& platform = ride({0, -4});
  platform.escape = true;
  const double y = platform.y;
  s.run(5);
  EXPECT_EQ(platform.y, y);
  global.panic = true;
  s.run(5);
  EXPECT_LT(platform.y, y);
}

TEST_F(Platforms, AnInactivePlatformStartsWithItsFirstRider) {
  auto& platform = make<obj_movingplatform>(800, 200);
  platform.active = false;
  platform.room_start();
  s.run(10);
  EXPECT_EQ(platform.y, platform.start_y);
  land_on(platform);
  s.run(20);
  EXPECT_LT(platform.y, platform.start_y);
}

TEST_F(Platforms, AFallingPlatformSinksUnderThePlayerAndComesBack) {
  const auto& platform = make<obj_fallingplatform>(100, 200);
  land_on(platform);
  s.run(30);
  // The platform holds still at first: it has not moved after 30 frames, but has sunk after 50.
  EXPECT_EQ(platform.y, platform.start_y);
  EXPECT_TRUE(player.grounded);
  s.run(20);
  EXPECT_GT(platform.y, platform.start_y);
  player.y = -100;
  run_until(s, [&] { return platform.y == platform.start_y; });
  EXPECT_EQ(platform.fall, obj_fallingplatform::waits);
}

TEST(Slam, LandsOnASinkingPlatform) {
  Stage s(room_named("platforms"));
  s.player().x = 288;  // above a platform that goes up and down
  s.player().y = 420;
  s.play("none*120 jump*12 down?freefall none*60");
  EXPECT_NE(s.player().state, states::freefall);
}

}  // namespace
