#pragma once

#include "tests/stage.h"

inline constexpr int big_block_size = 2 * cell;

// The player in the air, in the middle of an empty stage. A test puts blocks around him.
struct InTheAir : testing::Test {
  Stage s{{".........", ".........", ".........", "....P....", ".........", "........."}};
  obj_player1& player = s.player();
};
