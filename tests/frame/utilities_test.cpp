#include "frame/utilities.h"

#include <gtest/gtest.h>

#include "frame/thing.h"

namespace {

struct obj_mark : Thing {
  KIND(obj_mark, Thing)
};
DEFINE_KIND(obj_mark)

TEST(Utilities, AValueStepsToItsGoalAndNoFarther) {
  EXPECT_EQ(Approach(5, 5, 1), 5);
  EXPECT_EQ(Approach(4.5, 5, 1), 5);
  EXPECT_EQ(Approach(0, -3, 2), -2);
}

TEST(Utilities, APlaceInAListWrapsAtItsEnds) {
  constexpr int first = 0, last = 2;
  EXPECT_EQ(wrap(3, first, last), 0);
  EXPECT_EQ(wrap(-1, first, last), 2);
  EXPECT_EQ(wrap(5, first, last), 2);
  EXPECT_EQ(wrap(2, first, last), 2) << "the last place belongs to the list";
  EXPECT_EQ(wrap(1, 0, -1), 1) << "an empty list has no place to wrap to";
}

TEST(Utilities, AnAngleIsTheSameAfterAFullTurn) {
  EXPECT_EQ(cycle(-190, -180, 180), 170);
  EXPECT_EQ(wrap(370.5, 0, 360), 10.5);
  EXPECT_EQ(wrap(-730.5, 0, 360), 349.5);
}

TEST(Utilities, AnAngleTurnsTheShortWayByAFewDegrees) {
  EXPECT_EQ(angle_rotate(350, 10, 5), 355);
  EXPECT_EQ(angle_rotate(0, 3, 5), 3);
}

TEST(Utilities, AWaveIsAtItsTopAfterAQuarterOfItsTime) {
  constexpr double foot = 0, top = 10, second = 1, quarter = 250;  // ms
  EXPECT_NEAR(Wave(foot, top, second, 0, quarter), top, 1e-9);
  EXPECT_NEAR(Wave(foot, top, second, 0.5, quarter), foot, 1e-9) << "half a wave ahead";
}

// Where something that was thrown from (0, 0) comes down to this height
double where_it_lands(double hsp, double vsp, double gravity, double height) {
  double x = 0, y = 0;
  for (; vsp < 0 || y < height; vsp += gravity) {
    x += hsp;
    y += vsp + gravity / 2;
  }
  return x;
}

TEST(Utilities, AThrowReachesItsTarget) {
  constexpr double speed = 11, gravity = 0.5, height = -60;
  for (double target : {120.0, -120.0}) {
    auto& thrown = make<obj_mark>(0, 0);
    thrown.calculate_jump_velocity(target, height, speed, gravity);
    EXPECT_NEAR(where_it_lands(thrown.hsp, thrown.vsp, gravity, height), target, 3);
    empty_world();
  }
  const auto angle_to = [&](double x, double y) { return get_projectile_angle(0, 0, x, y, speed, gravity); };
  EXPECT_EQ(angle_to(0, -50), 90) << "straight above";
  EXPECT_EQ(angle_to(0, -500), 135) << "too high to reach";
  EXPECT_EQ(angle_to(5000, 0), 45) << "too far to reach";
}

TEST(Utilities, AUniqueInstanceIsMadeOnce) {
  EXPECT_TRUE(instance_create_unique<obj_mark>(1, 2));
  EXPECT_FALSE(instance_create_unique<obj_mark>(3, 4));
  EXPECT_EQ(count<obj_mark>(), 1);
  empty_world();
}

}  // namespace
