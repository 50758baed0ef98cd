// Resting pieces of golf, races and card games cost no time, and neither does the monsters' ground.
#include "enemies/monsters/monsters.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/toys/cards.h"
#include "level/objects/toys/golf.h"
#include "level/objects/toys/golf_course.h"
#include "level/objects/toys/race.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// The player, a ball and a monster play below, and the pieces fill the sky.
void run_frames_beside(benchmark::State& state, int pieces) {
  constexpr int side = 120, ground_row = side - 1;
  constexpr int standing = (ground_row - 1) * cell - 14;  // y from which the ball and the monster soon stand
  TerrainText rows(side, std::string(side, '.'));
  rows[ground_row - 1].replace(0, 9, "#.P.....#");
  rows[ground_row] = std::string(side, '#');
  Stage stage(rows);
  auto& ball = make<obj_pizzaball>(200, standing);
  ball.sit = false;  // else it would rest, too
  Kind* const kinds[] = {&obj_golfhoop::kind, &obj_flush::kind, &obj_destroyablegolf::kind, &obj_horseyright::kind,
                         &obj_monstersolid::kind, &obj_monsterslope::kind};
  constexpr int in_a_row = 50, apart = 2 * cell, left = 500, top = 100;
  for (int i = 0; i < pieces; ++i) {
    const int column = i % in_a_row, row = i / in_a_row;
    make(*kinds[i % std::size(kinds)], left + column * apart, top + row * apart);
  }
  make<obj_monstersolid>(0, ground_row * cell).scale_x = side;
  make<obj_robotmonster>(400, standing);
  stage.run(5);
  for (auto _ : state) run_frame();  // does not draw
}
void beside_20_toys(benchmark::State& state) { run_frames_beside(state, 20); }
void beside_2000_toys(benchmark::State& state) { run_frames_beside(state, 2000); }
BENCHMARK(beside_20_toys);
BENCHMARK(beside_2000_toys);

const Figure resting_toys =
    at_most(1.2, "times as long a frame with 2,000 toys and pieces of monster ground as with 20",
            [] { return ms("beside_2000_toys") / ms("beside_20_toys"); });

}  // namespace
