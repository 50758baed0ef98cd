#pragma once

#include "global.h"
#include "tests/stage.h"

// A long hall between two walls, with the player in its middle
inline const TerrainText hall = {"#........................................#",
                                 "#........................................#",
                                 "#........................................#",
                                 "#........................................#",
                                 "#....................P...................#",
                                 "##########################################"};
inline constexpr double hall_y = 5 * cell - floor_below;  // the `y` of an enemy that stands there

inline void begin_pizza_time() {
  global.panic = true;
  global.fill = 4000;  // over five minutes are left
}
