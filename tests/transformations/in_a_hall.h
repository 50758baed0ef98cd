#pragma once
// A player in the middle of a wide and high hall, where he can take any form (givers.h).

#include <gtest/gtest.h>

#include "tests/player/moveset/plays.h"
#include "tests/transformations/givers.h"

struct InAHall : testing::Test {
  Stage s{hall_of(120, 50)};
  obj_player1& player = s.run(3).player();
  const double standing_y = player.y;
};
