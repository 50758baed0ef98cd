#include "engine/pacer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <numeric>
#include <random>

struct Display {
  double hz;
  int fewest, most;  // steps for each picture
};

// The steps for thirty seconds of pictures, each up to two milliseconds late. The first second, in which the pacer
// learns the display's rate, is left out.
static std::vector<int> steps_on(double hz, Pacer& pacer) {
  std::minstd_rand random(7);
  std::vector<int> steps;
  constexpr double first_picture = 100;  // seconds
  for (int picture = 0; picture < 30 * hz; ++picture) {
    const double late = random() % 2000 * 1e-6;
    steps.push_back(pacer.take_steps(first_picture + picture / hz + late));
  }
  steps.erase(steps.begin(), steps.begin() + static_cast<int>(hz));
  return steps;
}

TEST(Pacer, SixtyStepsASecondOnEveryDisplay) {
  for (Display display : {Display{59.94, 1, 1}, {60, 1, 1}, {60.32, 1, 1}, {30, 2, 2}, {50, 1, 2}, {75, 0, 1},
                          {144, 0, 1}, {360, 0, 1}}) {
    SCOPED_TRACE(display.hz);
    Pacer pacer;
    const std::vector<int> steps = steps_on(display.hz, pacer);
    EXPECT_EQ(*std::min_element(steps.begin(), steps.end()), display.fewest);
    EXPECT_EQ(*std::max_element(steps.begin(), steps.end()), display.most);
    EXPECT_NEAR(std::accumulate(steps.begin(), steps.end(), 0) / (steps.size() / display.hz), 60, 0.4);
  }
}

TEST(Pacer, AfterAStallTheGameDoesNotCatchUp) {
  Pacer pacer;
  double now = 5;
  auto after = [&](double gap) {
    now += gap;
    return pacer.take_steps(now);
  };
  for (int i = 0; i < 120; ++i) after(1 / 60.0);
  EXPECT_EQ(after(2.0), 1);
  for (int i = 0; i < 120; ++i) EXPECT_EQ(after(1 / 60.0), 1);
}
