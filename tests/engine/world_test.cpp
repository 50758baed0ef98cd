#include <gtest/gtest.h>
#include "engine/world.h"
struct obj_probe : Instance {
  KIND(obj_probe, Instance)
  int steps = 0;
  void step() override { ++steps; }
};
TEST(World, Steps) {
  auto& p = make<obj_probe>(3, 4);
  run_frame();
  EXPECT_EQ(p.steps, 1);
  EXPECT_EQ(p.x, 3);
}
