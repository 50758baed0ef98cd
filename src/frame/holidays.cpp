#include "frame/holidays.h"

#include <algorithm>

#include "global.h"

// Finds the holiday of a date, and decides whether the game is decorated for it.
int holiday_on(Date date) {
  // All of October counts, and November up to the 14th: the 15th gives `none`.
  const bool is_halloween = date.month == 10 || (date.month == 11 && date.day <= 14);
  return is_halloween ? holidays::halloween : holidays::none;
}

bool is_holiday(int holiday) {
  if (global.holiday != holiday) return false;
  const bool has_finished_game =
      std::ranges::any_of(global.game_judgement, [](const std::string& judgement) { return judgement != "none"; });
  return global.forcehalloween || has_finished_game;
}
