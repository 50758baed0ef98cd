#include "engine/pacer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <numeric>
#include <random>
#include <vector>

// The steps before each picture of half a minute. Pictures come up to two milliseconds late. The first second, in which
// the pacer learns the display's rate, is left out.
static std::vector<int> steps_on(double hz) {
  constexpr double first_picture = 100, shown = 30, microsecond = 1e-6;  // seconds
  Pacer pacer;
  std::minstd_rand random(7);
  std::vector<int> steps;
  for (int picture = 0; picture < shown * hz; ++picture) {
    const double late = random() % 2000 * microsecond;
    steps.push_back(pacer.take_steps(first_picture + picture / hz + late));
  }
  steps.erase(steps.begin(), steps.begin() + static_cast<int>(hz));
  return steps;
}

TEST(Pacer, SixtyStepsASecondOnEveryDisplay) {
  const struct {
    double hz;
    int fewest, most;  // steps before one picture
  } displays[] = {{30, 2, 2}, {50, 1, 2}, {59.94, 1, 1}, {60, 1, 1}, {60.32, 1, 1}, {75, 0, 1}, {144, 0, 1},
                  {360, 0, 1}};
  for (const auto& [hz, fewest, most] : displays) {
    SCOPED_TRACE(hz);
    const std::vector<int> steps = steps_on(hz);
    EXPECT_EQ(std::ranges::min(steps), fewest);
    EXPECT_EQ(std::ranges::max(steps), most);
    EXPECT_NEAR(std::accumulate(steps.begin(), steps.end(), 0) / (steps.size() / hz), 60, 0.4);
  }
}

TEST(Pacer, AfterAStallTheGameDoesNotCatchUp) {
  for (const double hz : {59.0, 59.94, 60.0}) {
    SCOPED_TRACE(hz);
    const double usual_gap = 1 / hz, stall = 2;  // seconds
    Pacer pacer;
    double now = 5;
    const auto steps_after = [&](double gap) {
      now += gap;
      return pacer.take_steps(now);
    };
    for (int i = 0; i < 120; ++i) steps_after(usual_gap);
    EXPECT_EQ(steps_after(stall), 1);
    for (int i = 0; i < 120; ++i) EXPECT_EQ(steps_after(usual_gap), 1);
  }
}
