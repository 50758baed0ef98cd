/*
 * Checks the small helpers for steps, wrapping, angles, waves, throws and unique instances, mostly
 * by plain calls with known results. The throw test instead follows the flight frame by frame and
 * compares the landing place with the target. Tests that make instances empty the world
 * afterwards, so that later counts start from none.
 */
#include "frame/utilities.h"

#include <gtest/gtest.h>

#include "frame/thing.h"

namespace {

struct obj_pebble : Thing {
  KIND(obj_pebble, Thing)
};
DEFINE_KIND(obj_pebble)

TEST(Utilities, AValueStepsToItsGoalAndNoFarther) {
  EXPECT_EQ(Approach(5, 5, 1), 5);
  EXPECT_EQ(Approach(4.5, 5, 1), 5);
  EXPECT_EQ(Approach(0, -3, 2), -2);
}

TEST(Utilities, APlaceInAListWrapsAtItsEnds) {
  constexpr int first = 0, last = 2;
  // Both ends count as places, so the list has three and 3 wraps to 0.
  EXPECT_EQ(wrap(3, first, last), 0);
  EXPECT_EQ(wrap(-1, first, last), 2);
  EXPECT_EQ(wrap(5, first, last), 2);
  EXPECT_EQ(wrap(2, first, last), 2) << "the last place belongs to the list";
  EXPECT_EQ(wrap(1, 0, -1), 1) << "an empty list has no place to wrap to";
}

TEST(Utilities, AnAngleIsTheSameAfterAFullTurn) {
  EXPECT_EQ(cycle(-190, -180, 180), 170);
  // With fractions the span is 360, not 361: 370.5 - 360 = 10.5.
  EXPECT_EQ(wrap(370.5, 0, 360), 10.5);
  EXPECT_EQ(wrap(-730.5, 0, 360), 349.5);
}

TEST(Utilities, AnAngleTurnsTheShortWayByAFewDegrees) {
  // The short way from 350 to 10 is 20 degrees up through 0, of which one call turns 5.
  EXPECT_EQ(angle_rotate(350, 10, 5), 355);
  EXPECT_EQ(angle_rotate(0, 3, 5), 3);
}

TEST(Utilities, AWaveIsAtItsTopAfterAQuarterOfItsTime) {
  constexpr double foot = 0, top = 10, seconds = 1, quarter_ms = 250;
  EXPECT_NEAR(Wave(foot, top, seconds, 0, quarter_ms), top, 1e-9);
  EXPECT_NEAR(Wave(foot, top, seconds, 0.5, quarter_ms), foot, 1e-9) << "half a wave ahead";
}

constexpr double throw_speed = 11, gravity = 0.5;

// The place where a thing that is thrown from (0, 0) comes down to this height
double where_it_lands(const Thing& thrown, double height) {
  double x = 0, y = 0;
  // y grows downwards. The flight goes on while the thing rises, even if it has already passed the
  // height on its way up.
  for (double vsp = thrown.vsp; vsp < 0 || y < height; vsp += gravity) {
    x += thrown.hsp;
    // Half the gravity is added because the speed changes evenly during the frame, so its mean
    // counts.
    y += vsp + gravity / 2;
  }
  return x;
}

TEST(Utilities, AThrowReachesItsTarget) {
  constexpr double height = -60;
  for (double target : {120.0, -120.0}) {
    auto& pebble = make<obj_pebble>(0, 0);
    pebble.calculate_jump_velocity(target, height, throw_speed, gravity);
    EXPECT_NEAR(where_it_lands(pebble, height), target, 3);
    empty_world();
  }
}

TEST(Utilities, AThrowOutOfReachGoesAsFarAsItCan) {
  const auto angle_to = [](double x, double y) { return get_projectile_angle(0, 0, x, y, throw_speed, gravity); };
  // A throw straight up rises 11 * 11 / (2 * 0.5) = 121 pixels, so 50 is within reach and 500 is
  // not.
  EXPECT_EQ(angle_to(0, -50), 90) << "straight above, and within reach";
  EXPECT_EQ(angle_to(0, -500), 135) << "too high to reach";
  EXPECT_EQ(angle_to(5000, 0), 45) << "too far to reach";
}

TEST(Utilities, AUniqueInstanceIsMadeOnce) {
  EXPECT_TRUE(instance_create_unique<obj_pebble>(1, 2));
  EXPECT_FALSE(instance_create_unique<obj_pebble>(3, 4));
  EXPECT_EQ(count<obj_pebble>(), 1);
  empty_world();
}

}  // namespace
