// Runs the benchmarks, and says which figures hold:
//   build/bench --benchmark_filter=sprites    also the other options of Google Benchmark
//   build/bench --counts                      no times, only the counts
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw.h"
#include "engine/files.h"
#include "startup.h"
#include "tools/benches/bench.h"

namespace {
// Complete when `main` begins: each figure enters itself.
std::vector<const Figure*>& figures() {
  static std::vector<const Figure*> figures;
  return figures;
}
std::map<std::string, double> times;  // of each benchmark, in milliseconds

// Keeps the quickest of several runs: whatever else the machine does only adds to it.
struct Reporter : benchmark::BenchmarkReporter {
  bool ReportContext(const Context&) override { return true; }
  void ReportRuns(const std::vector<Run>& runs) override {
    for (const Run& run : runs) {
      if (run.run_type != Run::RT_Iteration) continue;
      const double time = run.cpu_accumulated_time / static_cast<double>(run.iterations) * 1000;
      auto [known, is_new] = times.emplace(run.run_name.function_name, time);
      if (!is_new) known->second = std::min(known->second, time);
    }
  }
};
}  // namespace

Figure::Figure(Sort sort, double bound, std::string what, std::function<double()> value)
    : sort(sort), bound(bound), what(std::move(what)), value(std::move(value)) {
  figures().push_back(this);
}

// Thrown for a benchmark that --benchmark_filter has left out, so that a figure can name its times without asking.
struct LeftOut : std::exception {};

double ms(const std::string& benchmark) {
  const auto known = times.find(benchmark);
  if (known == times.end()) throw LeftOut();
  return known->second;
}

static bool run_benchmarks(int count, char** words) {
  // Short turns, mixed with each other: a busy moment of the machine meets all alike.
  std::vector<std::string> own{"--benchmark_repetitions=15", "--benchmark_min_time=0.03",
                               "--benchmark_enable_random_interleaving=true"};
  std::vector<char*> options{words[0]};  // the library wants them writable
  for (std::string& option : own) options.push_back(option.data());
  options.insert(options.end(), words + 1, words + count);
  count = static_cast<int>(options.size());
  benchmark::Initialize(&count, options.data());
  if (benchmark::ReportUnrecognizedArguments(count, options.data())) return false;
  Reporter reporter;
  benchmark::RunSpecifiedBenchmarks(&reporter);
  for (const auto& [name, time] : times) std::printf("  %10.4f ms  %s\n", time, name.c_str());
  return true;
}

// Prints a figure, and returns whether it holds. One whose benchmark the filter has left out is skipped, and holds.
static bool print_and_judge(const Figure& figure) try {
  const double value = figure.value();
  const bool is_least = figure.sort == Figure::time_at_least;
  const bool is_good = is_least ? value >= figure.bound : value <= figure.bound;
  std::printf("  %-6s %8.2f %s (at %s %g)\n", is_good ? "yes" : "NO", value, figure.what.c_str(),
              is_least ? "least" : "most", figure.bound);
  return is_good;
} catch (const LeftOut&) {
  return true;
}

int main(int count, char** words) {
  // Lets Mesa's drivers leave out the drawing itself: without a graphics card, it would hide the time of the game.
  setenv("GALLIUM_NOOP", "1", 1);
  setenv("ALSOFT_DRIVERS", "null", 1);  // no figure needs a sound card
  const std::vector<std::string_view> modes(words + 1, words + count);
  const auto is_asked_for = [&](std::string_view mode) { return std::ranges::count(modes, mode) > 0; };
  if (is_asked_for("--window")) {  // opens an empty window and ends: program.cpp compares the game's start with it
    draw::open_offscreen();
    std::_Exit(0);
  }
  files::use_empty_save_folder();
  set_up_game();
  draw::add_pictures(files::data("pictures"));  // without them, stand-ins would take up pages, which are counted
  const bool counts_alone = is_asked_for("--counts");
  constexpr int fault = 1, wrong_words = 2;
  if (!counts_alone && !run_benchmarks(count, words)) return wrong_words;

  bool all_hold = true;
  std::printf("\nMust hold\n");
  for (const Figure* figure : figures()) {
    if (counts_alone && figure->sort != Figure::count_at_most) continue;
    const bool holds = print_and_judge(*figure);
    all_hold = all_hold && holds;
  }
  return all_hold ? 0 : fault;
}
