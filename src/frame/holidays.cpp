#include "frame/holidays.h"

#include <algorithm>

#include "global.h"

int holiday_on(Date day) {
  const bool is_halloween = day.month == 10 || (day.month == 11 && day.day <= 14);
  return is_halloween ? holidays::halloween : holidays::none;
}

bool is_holiday(int holiday) {
  if (global.holiday != holiday) return false;
  const bool has_finished_game =
      std::ranges::any_of(global.game_judgement, [](const std::string& judgement) { return judgement != "none"; });
  return global.forcehalloween || has_finished_game;
}
