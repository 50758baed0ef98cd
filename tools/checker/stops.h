#pragma once
// Walls in the way home that end a full run: found by running into them.

#include "tools/checker/check.h"
#include "tools/checker/reach.h"

// Along this way, in pizza time, comes somebody who only holds Run and the direction. Where he falls off he goes on
// below; what the way leads over must not stop him dead. A wall with a slanted foot he climbs.
void nothing_stops_a_run(const Reach& reach, const Reach::Places& way, Faults& faults);
