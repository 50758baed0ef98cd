// What a hundred locked achievements, which all listen to the game, cost in a run.
#include "menus/achievements/achievements.h"

#include <optional>

#include "global.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

void remove_achievements(obj_achievementtracker& tracker) {
  // Only the two lists are emptied. The tracker itself stays, so the two benchmarks differ by what
  // the listed achievements cost.
  tracker.achievements_notify.clear();
  tracker.achievements_update.clear();
}

void run_level(benchmark::State& state, bool with_achievements) {
  std::optional<Stage> stage;
  for (auto _ : state) {
    state.PauseTiming();
    // `emplace` destroys the last round's stage before it builds the next, so two never exist at
    // once, and both happen while the clock is paused.
    stage.emplace(room_named("entrance_1"));
    global.leveltosave = "entrance";
    if (!with_achievements) remove_achievements(stage->find<obj_achievementtracker>());
    state.ResumeTiming();
    stage->play("right+attack@entrance_4");
  }
}
BENCHMARK_CAPTURE(run_level, with_achievements, true);
BENCHMARK_CAPTURE(run_level, without, false);

// With 10 ms for the run without achievements, the run with them may take 10.5 ms.
const Figure listening = at_most(1.05, "times as long for a run through the entrance with all achievements locked",
                                 [] { return ms("run_level/with_achievements") / ms("run_level/without"); });

}  // namespace
