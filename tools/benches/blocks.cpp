// Resting blocks cost no time: whatever breaks them searches for them.
#include "level/objects/blocks/special_blocks.h"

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

namespace {

void play_among(benchmark::State& state, int blocks) {
  const std::string air(120, '.');
  Stage stage({air, air, air, "P" + air.substr(1), std::string(120, '#')});
  Kind* const kinds[] = {&obj_destroyable::kind, &obj_destroyable2::kind, &obj_secretbigblock::kind,
                         &obj_metalblock::kind,  &obj_rockblock::kind,    &obj_iceblock::kind,
                         &obj_marbleblock::kind, &obj_destroyable3::kind, &obj_tntblock::kind,
                         &obj_spike::kind,       &obj_mine::kind,         &obj_minipillar::kind,
                         &obj_spaceblock::kind,  &obj_railh::kind,        &obj_electricwall::kind};
  constexpr int columns = 60, apart = 2 * cell, below_ground = 300;
  for (int i = 0; i < blocks; ++i)
    make(*kinds[i % std::size(kinds)], i % columns * apart, below_ground + i / columns * apart);
  stage.hold(Key::right, Key::attack).run(60);
  for (auto _ : state) run_frame();
}
void among_few_blocks(benchmark::State& state) { play_among(state, 30); }
void among_many_blocks(benchmark::State& state) { play_among(state, 3000); }
BENCHMARK(among_few_blocks);
BENCHMARK(among_many_blocks);

const Figure resting = at_most(1.2, "times the frame with 30 blocks when 3,000 rest",
                               [] { return ms("among_many_blocks") / ms("among_few_blocks"); });

}  // namespace
