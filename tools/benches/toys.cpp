// Resting pieces of golf, races and card games cost no time, and neither does the monsters' ground.
#include "enemies/monsters/monsters.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/toys/cards.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "level/objects/toys/race.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// Makes pieces of all kinds in turn, row by row.
void fill_sky(int pieces) {
  Kind* const kinds[] = {&obj_golfhoop::kind, &obj_flush::kind, &obj_destroyablegolf::kind, &obj_horseyright::kind,
                         &obj_monstersolid::kind, &obj_monsterslope::kind};
  constexpr int in_a_row = 50, apart = 2 * cell, left = 500, top = 100;
  for (int i = 0; i < pieces; ++i) {
    const int column = i % in_a_row, row = i / in_a_row;
    make(*kinds[i % std::size(kinds)], left + column * apart, top + row * apart);
  }
}

// The player and a ball play in a pen on the ground, and a monster beside it.
void play_below(benchmark::State& state, int pieces) {
  constexpr int side = 120;  // cells
  constexpr int ground = (side - 1) * cell, standing = ground - floor_below, in_the_pen = 200, beside_the_pen = 400;
  constexpr std::string_view pen = "#.P.....#";
  TerrainText rows(side, std::string(side, '.'));
  rows[side - 2].replace(0, pen.size(), pen);
  rows[side - 1] = std::string(side, '#');
  Stage stage(rows);
  make<obj_pizzaball>(in_the_pen, standing).sit = false;  // else it would rest, too
  fill_sky(pieces);
  make<obj_monstersolid>(0, ground).scale_x = side;
  make<obj_robotmonster>(beside_the_pen, standing);
  stage.run(5);
  for (auto _ : state) run_frame();
}
BENCHMARK_CAPTURE(play_below, with_20_toys, 20);
BENCHMARK_CAPTURE(play_below, with_2000_toys, 2000);

const Figure resting_toys =
    at_most(1.2, "times as long a frame with 2,000 toys and pieces of monster ground as with 20",
            [] { return ms("play_below/with_2000_toys") / ms("play_below/with_20_toys"); });

}  // namespace
