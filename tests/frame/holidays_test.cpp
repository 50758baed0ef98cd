#include "frame/holidays.h"

#include <gtest/gtest.h>

#include "global.h"

using holidays::halloween, holidays::none;

TEST(Holidays, ComeByTheDate) {
  const struct {
    Date day;
    int holiday;
  } days[] = {{{2026, 9, 30}, none}, {{2026, 10, 1}, halloween}, {{2026, 11, 14}, halloween}, {{2026, 11, 15}, none}};
  for (const auto& [day, holiday] : days) EXPECT_EQ(holiday_on(day), holiday) << day.month << "/" << day.day;
}

TEST(Holidays, NeedTheirSeasonAndAFinishedGame) {
  global = {};  // an earlier test may have finished a game
  EXPECT_FALSE(is_holiday(halloween));
  global.holiday = halloween;
  EXPECT_FALSE(is_holiday(halloween));
  std::string& judgement_of_last_slot = global.game_judgement.back();
  judgement_of_last_slot = "holyshit";  // the verdict at the end of the game
  EXPECT_TRUE(is_holiday(halloween));
  global = {};
}
