#pragma once

#include "tests/pizza_time.h"
#include "tests/stage.h"

// A long hall between two walls, with the player in its middle
inline const TerrainText hall = {"#........................................#",
                                 "#........................................#",
                                 "#........................................#",
                                 "#........................................#",
                                 "#....................P...................#",
                                 "##########################################"};
inline constexpr double hall_y = 5 * cell - floor_below;  // the `y` of an enemy that stands there
