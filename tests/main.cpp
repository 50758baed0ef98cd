#include <gtest/gtest.h>

#include "kinds.h"
#include "sprites.h"

int main(int count, char** words) {
  testing::InitGoogleTest(&count, words);
  set_game_sprites();
  set_game_kinds();
  return RUN_ALL_TESTS();
}
