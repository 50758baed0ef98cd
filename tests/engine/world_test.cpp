/*
 * Checks which instance a search along a line or in a triangle finds, and that an instance which
 * calls for its own end again in its last handlers is gone after one frame.
 */
#include "engine/world.h"

#include <gtest/gtest.h>

#include "sprites.h"

struct obj_probe : Instance {
  KIND(obj_probe, Instance)
  int steps = 0;
  obj_probe() { mask = spr_solid; }  // 32 x 32 from its place
  void step() override { ++steps; }
  // Calls for the end that is already under way, which must not start it a second time.
  void destroyed() override { destroy(*this); }
  void clean_up() override { remove(*this); }
};

struct Worlds : testing::Test {
  void SetUp() override { empty_world(); }
  void TearDown() override { empty_world(); }
};

TEST_F(Worlds, LinesMeetWhatLiesFirstOnTheirWayAndTrianglesTheOldest) {
  auto& near = make<obj_probe>(100, 0);
  auto& far = make<obj_probe>(200, 0);
  // The mask covers the rows 0 to 31, so a line at 31 hits and one at 32 misses.
  EXPECT_EQ(first_on_line<obj_probe>({0, 31}, {300, 31}), &near);
  EXPECT_EQ(first_on_line<obj_probe>({300, 31}, {0, 31}), &far);
  EXPECT_EQ(first_on_line<obj_probe>({0, 32}, {300, 32}), nullptr);
  EXPECT_EQ(first_on_line<obj_probe>({0, 0}, {99, 0}), nullptr);
  EXPECT_TRUE(any_on_line<obj_probe>({0, 0}, {100, 0}));
  EXPECT_EQ(first_in_triangle<obj_probe>({210, 10}, {0, 500}, {400, 500}), &far);
  EXPECT_EQ(first_in_triangle<obj_probe>({166, 33}, {0, 100}, {400, 100}), nullptr);
}

TEST_F(Worlds, OneWhoEndsItselfWhileEndingIsGoneOnce) {
  auto& one = make<obj_probe>();
  destroy(one);
  EXPECT_FALSE(one.alive());
  run_frame();
  EXPECT_FALSE(exists<obj_probe>());
}
