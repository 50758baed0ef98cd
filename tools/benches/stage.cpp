// The stage on which tests play: hundreds of tests set one up.
#include "tests/stage.h"

#include "tools/benches/bench.h"

static void a_stage_plays(benchmark::State& state) {
  Stage stage({"...................#",
               "P......./#\\........#",
               "####################"});
  stage.hold(Key::right);
  for (auto _ : state) stage.run(1);
}
BENCHMARK(a_stage_plays);
static const Figure stage = at_least(600, "times faster than real time: a small stage in play",
                                     [] { return frame_ms / ms("a_stage_plays"); });
