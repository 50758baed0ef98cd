#include "attic/utilities.h"

#include <gtest/gtest.h>

TEST(Vector2, ChangesInPlace) {
  Vector2 v;
  v.Update(1, 2);
  v.Add(2, 4);
  v.Multiply(4, 2);
  v.Divide(3, 6);
  EXPECT_EQ(std::pair(v.x, v.y), std::pair(4.0, 2.0));
  v.AddVector(v);
  v.MultiplyVector({3, 5});
  v.DivideVector({2, 4});
  EXPECT_EQ(std::pair(v.x, v.y), std::pair(12.0, 5.0));
  v.UpdateVector({7, 8});
  EXPECT_EQ(std::pair(v.x, v.y), std::pair(7.0, 8.0));
}
