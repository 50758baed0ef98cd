/*
 * Compares two nearly equal letters, so a label cut short at the bottom fails.
 */
#include "engine/draw/labels.h"

#include <gtest/gtest.h>

TEST(Label, ShowsLettersDownToTheirLowestRow) {
  constexpr int width = 60, height = 20;
  EXPECT_NE(draw::label("g", width, height).rows, draw::label("q", width, height).rows)
      << "only the lowest row tells the two letters apart";
}
