// The pieces of golf, races and card games rest for nothing.
#include "level/objects/toys/golf.h"
#include "level/objects/toys/golf_course.h"
#include "level/objects/toys/prizes.h"
#include "level/objects/toys/race.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// He and a ball play below, and the pieces fill the sky.
void plays_beside_toys(benchmark::State& state) {
  TerrainText rows(120, std::string(120, '.'));
  rows[118] = "#.P.....#" + std::string(111, '.');
  rows[119] = std::string(120, '#');
  Stage stage(rows);
  auto& ball = make<obj_pizzaball>(200, 118 * cell - 14);
  Kind* const kinds[] = {&obj_golfhoop::kind, &obj_flush::kind, &obj_destroyablegolf::kind, &obj_horseyright::kind};
  for (int i = 0; i < state.range(0); ++i) make(*kinds[i % 4], 500 + i % 50 * 64, 100 + i / 50 * 64);
  ball.sit = false;
  stage.run(5);
  for (auto _ : state) stage.run(1);
}
BENCHMARK(plays_beside_toys)->Arg(20)->Arg(2000);

const Figure resting_toys = at_most(1.2, "times as long a frame with 2,000 hoops, cards and blocks as with 20",
                                    [] { return ms("plays_beside_toys/2000") / ms("plays_beside_toys/20"); });

}  // namespace
