#pragma once
// Holidays, for which the game is decorated.

#include "engine/clock.h"

namespace holidays {
inline constexpr int none = 0, halloween = 1;
}

int holiday_on(Date date);  // one of `holidays`
// Whether the game is decorated for this holiday: at its time of the year, once a save has finished the game. The
// modification "forcehalloween" keeps `global.holiday` at Halloween, and needs no such save.
bool is_holiday(int holiday);
