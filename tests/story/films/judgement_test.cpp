/*
 * Feeds a table of finished runs through `judgement_of` and compares the verdict that comes back.
 * One test walks all the rows, and a row that fails does not stop the ones after it. A row names
 * just what differs from an ordinary run, which lasts fifteen hours and has not been judged
 * before.
 */
#include "story/films/judgement.h"

#include <gtest/gtest.h>

namespace {

TEST(Judgement, DependsOnThePercentageTheTimeAndTheVerdictBefore) {
  // Times are in minutes, so `4 * hour - 1` is 239, the last whole minute under the limit of four
  // hours, and 240 is no longer under it.
  constexpr double hour = 60, long_time = 15 * hour;
  static const struct {
    int percentage;
    double minutes = long_time;
    const char* before = "none";
    const char* judgement;
  } cases[] = {
      // Each at the lowest percentage that gives it
      {.percentage = 95, .judgement = "wow"},
      {.percentage = 94, .judgement = "notbad"},
      {.percentage = 83, .judgement = "notbad"},
      {.percentage = 72, .judgement = "nojudgement"},
      {.percentage = 61, .judgement = "officer"},
      {.percentage = 50, .judgement = "confused"},
      {.percentage = 49, .judgement = "yousuck"},
      // In less than four hours, and in less than two
      {.percentage = 100, .minutes = 4 * hour - 1, .judgement = "holyshit"},
      {.percentage = 100, .minutes = 4 * hour, .judgement = "wow"},
      {.percentage = 97, .minutes = 2 * hour - 1, .judgement = "holyshit"},
      {.percentage = 30, .minutes = 2 * hour - 1, .judgement = "quick"},
      // Judged again
      {.percentage = 30, .minutes = 2 * hour - 1, .before = "quick", .judgement = "yousuck"},
      {.percentage = 94, .before = "wow", .judgement = "notbad"},
      {.percentage = 95, .before = "wow", .judgement = "wow"},
      {.percentage = 0, .before = "holyshit", .judgement = "holyshit"},
  };
  for (const auto& c : cases)
    EXPECT_EQ(judgement_of(c.percentage, c.minutes, c.before), c.judgement)
        << c.percentage << "% in " << c.minutes << " minutes, before: " << c.before;
}

}  // namespace
