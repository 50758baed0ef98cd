#pragma once
// Walls that end a full run where the way goes on: found by running into them.

#include "tools/checker/check.h"
#include "tools/checker/reach.h"

// Along this way comes somebody who only holds Run and the direction. Where he falls off he goes on below. Home, in
// pizza time, nothing that the way leads over must stop him dead. Before, a wall may ask for a jump; one that is too
// high for it is there to be run up. With a slanted foot he climbs it.
void nothing_stops_a_run(const Reach& reach, const Reach::Places& way, bool home, Faults& faults);
