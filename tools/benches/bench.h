#pragma once
// Each file has the benchmarks of an area, and the figures that must hold: times, ratios of two times, and counts.
// Ratios and counts mean the same on every machine. ./test checks the counts as well.
//
//   void walk(benchmark::State& state, int walkers) { for (auto _ : state) ... }
//   BENCHMARK_CAPTURE(walk, many, 150);
//   const Figure walkers = at_most(3, "% of a frame for 150 walkers", [] { return percent_of_frame("walk/many"); });

#include <benchmark/benchmark.h>

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "engine/clock.h"

// A value that must stay within its bound. Each figure is a constant of its file, and main.cpp checks all of them.
struct Figure {
  enum Sort { time_at_least, time_at_most, count_at_most };
  Sort sort;
  double bound;
  std::string what;
  std::function<double()> value;

  Figure(Sort sort, double bound, std::string what, std::function<double()> value);
  Figure(const Figure&) = delete;
};
inline Figure at_least(double bound, std::string what, std::function<double()> value) {
  return Figure(Figure::time_at_least, bound, std::move(what), std::move(value));
}
inline Figure at_most(double bound, std::string what, std::function<double()> value) {
  return Figure(Figure::time_at_most, bound, std::move(what), std::move(value));
}
// For pages, calls, memory and allocations, which are the same however busy the machine is.
inline Figure count_at_most(double bound, std::string what, std::function<double()> value) {
  return Figure(Figure::count_at_most, bound, std::move(what), std::move(value));
}

double ms(const std::string& benchmark);  // for one round of its loop; throws if it did not run
inline double percent_of_frame(const std::string& benchmark) { return 100 * ms(benchmark) / frame_ms; }

// How often memory was asked for while `act` ran.
long allocations(const std::function<void()>& act);
// How often text was compared, as in every look-up by name.
long comparisons_of_text(const std::function<void()>& act);
double megabytes_held();  // by the game's own code
std::vector<std::string> take_opened_files();  // on this thread, since the last call
