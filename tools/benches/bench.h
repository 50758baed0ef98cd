#pragma once
// Each file has the benchmarks of an area, and the figures that must hold. A figure is a ratio of two times of
// one run, or a count, so it means the same on every machine. The counts are checked by ./test as well.
//
//   static void draws_sprites(benchmark::State& state) { for (auto _ : state) ... }
//   BENCHMARK(draws_sprites);
//   static const Figure sprites = at_most(6, "% of a frame for 5,000 sprites",
//                                         [] { return percent_of_frame("draws_sprites"); });

#include <benchmark/benchmark.h>

#include <functional>
#include <string>

// A figure counts as soon as it is made: each is a constant of its file.
struct Figure {
  enum Sort { time_at_least, time_at_most, most_counted };
  Figure(Sort sort, double bound, std::string what, std::function<double()> value);
};
inline Figure at_least(double bound, std::string what, std::function<double()> value) {
  return Figure(Figure::time_at_least, bound, std::move(what), std::move(value));
}
inline Figure at_most(double bound, std::string what, std::function<double()> value) {
  return Figure(Figure::time_at_most, bound, std::move(what), std::move(value));
}
// For pages, calls, memory and allocations, which are the same however busy the machine is.
inline Figure counted(double bound, std::string what, std::function<double()> value) {
  return Figure(Figure::most_counted, bound, std::move(what), std::move(value));
}

double ms(const std::string& benchmark);  // for one round of its loop; throws if it did not run
inline constexpr double frame_ms = 1000. / 60;
inline double percent_of_frame(const std::string& benchmark) { return 100 * ms(benchmark) / frame_ms; }

// How often memory was asked for while `act` ran.
long allocations(const std::function<void()>& act);
// How often text was compared, as in every look-up by name.
long comparisons_of_text(const std::function<void()>& act);
double megabytes_held();  // by the game's own code
std::vector<std::string> take_opened_files();  // on this thread, since the last call
