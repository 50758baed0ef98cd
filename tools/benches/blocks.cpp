// Resting blocks cost no time: whatever breaks them searches for them.
#include "level/objects/blocks/electric_walls.h"

#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/space_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/hazards/traps.h"
#include "level/objects/movers/conveyors.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"
#include "tools/benches/long_hall.h"

namespace {

// Makes blocks of all kinds in turn, in rows below the player's ground.
void bury_blocks(int blocks) {
  // With 15 kinds, 30 blocks are two of each and 3,000 are 200 of each, so both benchmarks have
  // the same mix.
  Kind* const kinds[] = {&obj_destroyable::kind, &obj_destroyable2::kind, &obj_secretbigblock::kind,
                         &obj_metalblock::kind,  &obj_rockblock::kind,    &obj_iceblock::kind,
                         &obj_marbleblock::kind, &obj_destroyable3::kind, &obj_tntblock::kind,
                         &obj_spike::kind,       &obj_mine::kind,         &obj_minipillar::kind,
                         &obj_spaceblock::kind,  &obj_railh::kind,        &obj_electricwall::kind};
  constexpr int in_a_row = 60, apart = 2 * cell, highest = 300;
  for (int i = 0; i < blocks; ++i) {
    // Block 61 lands in column 1 of row 1. A full row is 60 places two cells apart, as long as the
    // hall of 120 cells, so more blocks only add rows further down: 3,000 fill 50.
    const int column = i % in_a_row, row = i / in_a_row;
    make(*kinds[i % std::size(kinds)], column * apart, highest + row * apart);
  }
}

void run_above(benchmark::State& state, int blocks) {
  Stage stage(long_hall(120));
  bury_blocks(blocks);
  // These frames pass before the timed loop, which keeps the start of the run out of the figure.
  stage.hold(Key::right, Key::attack).run(60);
  // One round is one frame of the same stage, which is not rebuilt in between.
  for (auto _ : state) run_frame();
}
BENCHMARK_CAPTURE(run_above, few_blocks, 30);
BENCHMARK_CAPTURE(run_above, many_blocks, 3000);

// If a frame takes 0.5 ms with 30 blocks, a hundred times as many may raise it to 0.6 ms.
const Figure resting = at_most(1.2, "times the frame with 30 blocks when 3,000 rest",
                               [] { return ms("run_above/many_blocks") / ms("run_above/few_blocks"); });

}  // namespace
