// What a hundred locked achievements, which all listen to the game, cost in a run.
#include "menus/achievements/achievements.h"

#include "global.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

struct RunInTheEntrance {
  Stage stage{room_named("entrance_1")};
  explicit RunInTheEntrance(bool with_records) {
    global.leveltosave = "entrance";
    if (with_records) return;
    stage.find<obj_achievementtracker>().achievements_notify.clear();
    stage.find<obj_achievementtracker>().achievements_update.clear();
  }
  void play() { stage.play("right+attack@entrance_4"); }
};

void time_run(benchmark::State& state, bool with_records) {
  std::optional<RunInTheEntrance> run;
  for (auto _ : state) {
    state.PauseTiming();
    run.emplace(with_records);
    state.ResumeTiming();
    run->play();
  }
}
void runs_with_achievements(benchmark::State& state) { time_run(state, true); }
void runs_without_achievements(benchmark::State& state) { time_run(state, false); }
BENCHMARK(runs_with_achievements);
BENCHMARK(runs_without_achievements);

const Figure listening = at_most(1.05, "times as long for a run through the entrance with all achievements locked",
                                 [] { return ms("runs_with_achievements") / ms("runs_without_achievements"); });

}  // namespace
