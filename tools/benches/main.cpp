#include <cstdio>
#include <cstdlib>
#include <map>
#include <new>
#include <stdexcept>
#include <vector>

#include "frame/startup.h"
#include "tools/benches/bench.h"

// ---- Allocations -------------------------------------------------------------------------------

static long asked = 0;
void* operator new(std::size_t size) {
  ++asked;
  if (void* memory = std::malloc(size)) return memory;
  throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

long allocations(const std::function<void()>& act) {
  const long before = asked;
  act();
  return asked - before;
}

// ---- Figures -----------------------------------------------------------------------------------

namespace {
struct Row {
  double bound;
  bool at_least;
  std::string what;
  std::function<double()> value;
};
std::vector<Row>& rows() {
  static std::vector<Row> rows;
  return rows;
}
std::map<std::string, double> times;

struct Reporter : benchmark::ConsoleReporter {
  Reporter() : ConsoleReporter(OO_None) {}
  void ReportRuns(const std::vector<Run>& runs) override {
    // The quickest of several runs: whatever else the machine does only adds to it.
    for (const Run& run : runs)
      if (run.run_type == Run::RT_Iteration) {
        const double time = run.real_accumulated_time / static_cast<double>(run.iterations) * 1000;
        auto [known, is_new] = times.emplace(run.run_name.function_name, time);
        if (!is_new) known->second = std::min(known->second, time);
      }
    ConsoleReporter::ReportRuns(runs);
  }
};
}  // namespace

Figure::Figure(double bound, bool at_least, std::string what, std::function<double()> value) {
  rows().push_back({bound, at_least, std::move(what), std::move(value)});
}

double ms(const std::string& benchmark) { return times.at(benchmark); }

int main(int count, char** words) {
  set_up_game();
  benchmark::Initialize(&count, words);
  if (benchmark::ReportUnrecognizedArguments(count, words)) return 2;
  Reporter reporter;
  benchmark::RunSpecifiedBenchmarks(&reporter);

  bool all_hold = true;
  std::printf("\nMust hold\n");
  for (const Row& row : rows()) try {
      const double value = row.value();
      const bool holds = row.at_least ? value >= row.bound : value <= row.bound;
      all_hold &= holds;
      std::printf("  %-6s %8.2f %s (at %s %g)\n", holds ? "yes" : "NO", value, row.what.c_str(),
                  row.at_least ? "least" : "most", row.bound);
    } catch (const std::out_of_range&) {  // left out by --benchmark_filter
    }
  return !all_hold;
}
