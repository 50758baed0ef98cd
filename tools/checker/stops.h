#pragma once
// Finds walls that stop a player at full speed although the way goes on, by running into them.

#include "tools/checker/check.h"
#include "tools/checker/reach.h"

// Follows a way with a player who only holds Run and the direction. If he falls off, he runs on below. On the way home,
// in pizza time, no wall on it may stop him. Before, a wall may ask for a jump, but he must be able to run up one that
// is too high to jump over, for which it needs a slope at its foot.
void nothing_stops_a_run(const Reach& reach, const Reach::Places& way, bool home, Faults& faults);
