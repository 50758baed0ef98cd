#pragma once
// Finds walls that stop a player at full speed although the way goes on, by running into them.

#include "tools/checker/check.h"
#include "tools/checker/reach.h"

enum class Bound { in, home };  // home: in pizza time

// Follows a way with a player who only holds Run and the direction. If he falls off, he runs on below. On the way
// home, no wall may stop him. On the way in, a wall may ask for a jump. One that is too high to jump over needs a slope
// at its foot, so that he runs up it.
void find_walls_that_stop_a_run(const Reach& reach, const Reach::Places& way, Bound bound, Faults& faults);
